/*
 * Shows chips, chip buttons and tabs, and a row of tiles that scrolls sideways. Two states drive
 * it: `duration` is the chosen tab, and `presses` counts the chip buttons, the tiles and the
 * button inside a chip together, so one number tells whether a press got through.
 */
import { useState } from "react";
import { View } from "react-native";
import { Chip } from "@/design/frames/Chip";
import { ChipButton } from "@/design/frames/ChipButton";
import { ChipTabs } from "@/design/frames/ChipTabs";
import { HorizontalScrollView, useHorizontalScrollDidDrag } from "@/design/frames/HorizontalScrollView";
import { PAGE_PX, vs } from "@/design/scale";
import { Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { Gift } from "@/icons/Gift";
import { Tick } from "@/icons/Tick";

/**
 * The titles serve as React keys and as tab values too, so each has to be unique.
 */
const durations = ["روزانه", "سه‌روزه", "هفتگی", "ماهانه", "دوماهه", "سه‌ماهه", "شش‌ماهه", "یک‌ساله"];

export default function ChipsGallery() {
  // Has to equal one of `durations` for a tab to be chosen; this is the third of the eight.
  const [duration, setDuration] = useState("هفتگی");
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  // The second `ChipTabs` has no items and no value, to show what is left of the tabs when a list
  // comes back empty.
  return (
    <>
      <View style={{ flexDirection: "row", flexWrap: "wrap", gap: vs(8) }}>
        <ChipButton onPress={press}>ارسال مجدد کد</ChipButton>
        <ChipButton onPress={press} variant="filled">
          فراموشی رمز
        </ChipButton>
        <ChipButton onPress={press} selected>
          انتخاب‌شده
        </ChipButton>
        <ChipButton onPress={press} icon={<Gift size={16} />}>
          با آیکن
        </ChipButton>
        <ChipButton onPress={press} iconAfter={<ChevronLeft size={16} />}>
          نمایش همه
        </ChipButton>
        <ChipButton onPress={press} isLoading>
          در حال ارسال
        </ChipButton>
        <ChipButton disabled>غیرفعال</ChipButton>
      </View>
      <Body4>فشرده شد: {presses}</Body4>

      <ChipTabs
        label="مدت"
        autoScroll
        items={durations.map((title) => ({ title, value: title }))}
        value={duration}
        onValueChange={setDuration}
      />
      <ChipTabs label="مدت" items={[]} onValueChange={setDuration} />

      <HorizontalScrollView contentContainerStyle={{ gap: vs(8), paddingHorizontal: PAGE_PX }}>
        {durations.map((title) => (
          <Tile key={title} title={title} onPress={press} />
        ))}
      </HorizontalScrollView>

      <View style={{ flexDirection: "row", alignItems: "center", gap: vs(24) }}>
        <Chip style={{ backgroundColor: "#14B859" }}>
          <Chip.Text color="$white">موفق</Chip.Text>
        </Chip>
        <Chip rounded size={16}>
          <Chip.Icon icon={Tick} />
          <Chip.Text>با آیکن</Chip.Text>
        </Chip>
        <Chip size={16}>
          <Chip.Text>با دکمه</Chip.Text>
          <Chip.Button align="left" aria-label="تایید" onPress={press}>
            <Chip.Icon icon={Tick} />
          </Chip.Button>
        </Chip>
      </View>
    </>
  );
}

/**
 * A component of its own so that its hook is called beneath `HorizontalScrollView`; `ChipsGallery`
 * renders that view and therefore sits above it, where the hook couldn't tell which row is meant.
 */
function Tile({ title, onPress }: { title: string; onPress: () => void }) {
  const didDrag = useHorizontalScrollDidDrag();
  return (
    <ChipButton
      variant="filled"
      style={{ height: 48 }}
      onPress={() => {
        // Asked at the moment of the press, because a drag may have begun since the last render. A
        // press that comes with a drag is dropped. Where the hook gives no function, `didDrag?.()`
        // is undefined and the press counts.
        if (!didDrag?.()) onPress();
      }}
    >
      {title}
    </ChipButton>
  );
}

/*
 * Lays out the buttons in their idle, loading and disabled states, followed by loaders and
 * skeletons. The first button alone is live: a press hands `press` to `onePress`, and `isRunning`
 * comes back as its loading look. The other buttons have fixed states, with `noop` or no handler.
 */
import { useState } from "react";
import { View } from "react-native";
import { usePress } from "@/core/press";
import {
  DisabledButton,
  IconButton,
  PrimaryButton,
  PrimaryContainer,
  PrimaryGradientButton,
  SecondaryButton,
  TextButton,
} from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { DetailItemSkeleton } from "@/design/frames/DetailItem";
import { AnimatedLoader, GeneralLoading } from "@/design/frames/Loaders";
import { GeneralItemsSkeleton, Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { Refresh } from "@/icons/Refresh";

/**
 * `as const` keeps "row" and "center" as literal types; widened to `string`, they wouldn't be
 * accepted by a `style` prop.
 */
const row = { flexDirection: "row", alignItems: "center", gap: vs(8) } as const;
/**
 * For buttons that are shown as pressable but have nothing to do.
 */
const noop = () => {};

export default function ButtonsGallery() {
  // Shown in the first button's label, so that the number of times `press` really ran can be read
  // after tapping quickly.
  const [presses, setPresses] = useState(0);
  // There is one `isRunning` for one button. A second button that used it would show itself
  // loading whenever the first is pressed, so give each live button its own `usePress`.
  const { onePress, isRunning } = usePress();
  const press = () => {
    // Counts from the latest value, not from the one this render saw, so two calls before the next
    // render add two.
    setPresses((count) => count + 1);
    // Returned so that the caller has something to wait for. It resolves after two seconds and
    // never rejects, so this page shows no failed press.
    return new Promise((resolve) => setTimeout(resolve, 2000));
  };
  // The counting label reaches its button as an array of text, number and text, not as one string.
  // One secondary button is both disabled and loading, to show how the two states combine.
  // `GeneralLoading` follows `ScreenFooter` inside the same `View`, so it is drawn above the
  // footer where they overlap.
  return (
    <>
      <PrimaryButton isLoading={isRunning} onPress={() => onePress(press)}>
        تایید و ادامه ({presses})
      </PrimaryButton>
      <PrimaryButton isLoading>تایید و ادامه</PrimaryButton>
      <PrimaryButton disabled>تایید و ادامه</PrimaryButton>
      <View style={row}>
        <PrimaryButton style={{ flex: 1 }} onPress={noop}>
          پرداخت
        </PrimaryButton>
        <SecondaryButton style={{ flex: 1 }} onPress={noop}>
          انصراف
        </SecondaryButton>
      </View>
      <View style={row}>
        <SecondaryButton style={{ flex: 1 }} isLoading>
          انصراف
        </SecondaryButton>
        <SecondaryButton style={{ flex: 1 }} disabled>
          انصراف
        </SecondaryButton>
        <SecondaryButton style={{ flex: 1 }} disabled isLoading>
          انصراف
        </SecondaryButton>
      </View>
      <SecondaryButton icon={<Refresh color="$primary" />} onPress={noop}>
        تلاش دوباره
      </SecondaryButton>
      <View style={row}>
        <TextButton onPress={noop}>فراموشی رمز عبور</TextButton>
        <TextButton disabled>ویرایش</TextButton>
        <IconButton aria-label="بانک" onPress={noop}>
          <Bank />
        </IconButton>
        <IconButton bordered aria-label="بانک" onPress={noop}>
          <Bank color="$primary" />
        </IconButton>
        <IconButton bordered disabled aria-label="بانک">
          <Bank />
        </IconButton>
      </View>
      <PrimaryGradientButton onPress={noop}>انتقال وجه</PrimaryGradientButton>
      <PrimaryGradientButton isLoading disabled>
        انتقال وجه
      </PrimaryGradientButton>
      <PrimaryGradientButton disabled>انتقال وجه</PrimaryGradientButton>
      <View style={row}>
        <PrimaryGradientButton width="50%" onPress={noop}>
          نیمه
        </PrimaryGradientButton>
        <PrimaryGradientButton width={120} onPress={noop}>
          ۱۲۰
        </PrimaryGradientButton>
      </View>
      <DisabledButton isLoading style={{ height: vs(50) }} />
      <PrimaryContainer style={{ gap: vs(8), alignItems: "center" }}>
        <Body1>مبلغ کل ۱۲٬۵۰۰٬۰۰۰ ریال</Body1>
        <AnimatedLoader mode="dark" />
        <AnimatedLoader color="$primary" size={4} />
      </PrimaryContainer>
      <View>
        <ScreenFooter>
          <PrimaryButton>زیر لایه بارگذاری</PrimaryButton>
        </ScreenFooter>
        <GeneralLoading />
      </View>
      <Skeleton fullWidth height={48} />
      <DetailItemSkeleton />
      <GeneralItemsSkeleton />
    </>
  );
}

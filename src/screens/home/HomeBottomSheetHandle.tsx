import { View } from "react-native";
import type { SharedValue } from "react-native-reanimated";
import type { HomeWalletItem } from "@/core/remote-config";
import { PageDot } from "@/design/frames/PageDot";
import { SheetToggle } from "@/design/frames/SheetHandle";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { SwapUp } from "@/icons/SwapUp";

export interface HomeBottomSheetHandleProps {
  progress: SharedValue<number>;
  animatedIndex: SharedValue<number>;
  onToggle: () => void;
  data: HomeWalletItem[];
}

/** Floats above the sheet's edge and moves with it. */
export function HomeBottomSheetHandle({ progress, animatedIndex, onToggle, data }: HomeBottomSheetHandleProps) {
  const styles = useStyles();
  const theme = useTheme();
  return (
    <View style={styles.strip}>
      <View style={styles.dots}>
        {data.map(({ name }, index) => (
          <PageDot
            key={name}
            index={index}
            count={data.length}
            progress={progress}
            color={theme.lightAlpha50}
            activeColor={theme.white}
          />
        ))}
      </View>
      <SheetToggle label="جابه‌جایی برگه خدمات" animatedIndex={animatedIndex} onToggle={onToggle} style={styles.toggle}>
        <SwapUp color="$white" opacity={0.6} />
      </SheetToggle>
    </View>
  );
}

const useStyles = createStyles(() => ({
  strip: { height: 0, top: -vs(40), alignItems: "center", overflow: "visible" },
  // The first entry's dot lies leftmost.
  dots: { position: "absolute", top: 0, flexDirection: "row-reverse", gap: vs(4) },
  toggle: { position: "absolute", top: vs(10) },
}));

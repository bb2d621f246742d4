import { useRef } from "react";
import { View } from "react-native";
import { useAppStore } from "@/core/app-store";
import type { HomeWalletItem } from "@/core/remote-config";
import { IconButton } from "@/design/controls/Button";
import { ChipButton } from "@/design/frames/ChipButton";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { Eye2 } from "@/icons/Eye2";
import { EyeOff2 } from "@/icons/EyeOff2";
import { SheetWalletItem } from "./SheetWalletItem";
import { useHomeWalletPress } from "./wallets";

export const TOP_BAR_HEIGHT = vs(64);

interface HeaderTopBarProps {
  onTogglePassword: () => void;
  data: HomeWalletItem[];
}

export function HeaderTopBar({ onTogglePassword, data }: HeaderTopBarProps) {
  const styles = useStyles();
  const isShown = useAppStore((state) => state.showPassword);
  const press = useHomeWalletPress();
  const sheet = useRef<CommonBottomSheetRef>(null);
  return (
    <View style={styles.bar}>
      <Body color="$white" isHeading style={styles.title}>
        کیف‌های من
      </Body>
      <View style={styles.controls}>
        <IconButton
          aria-label={isShown ? "پنهان کردن موجودی" : "نمایش موجودی"}
          onPress={onTogglePassword}
          style={styles.eye}
        >
          {isShown ? <Eye2 color="$white" /> : <EyeOff2 color="$white" />}
        </IconButton>
        <ChipButton
          aria-label="نمایش همه کیف‌ها"
          color="$white"
          iconAfter={<ChevronLeft size={vs(20)} color="$white" />}
          onPress={() => sheet.current?.present()}
          style={styles.chip}
          pressStyle={styles.chipPressed}
        >
          نمایش همه
        </ChipButton>
      </View>
      <CommonBottomSheet ref={sheet} title="کیف‌های من" enabledContentSize>
        <View style={styles.list}>
          {data.map((wallet) => (
            <SheetWalletItem
              key={wallet.name}
              wallet={wallet}
              onPress={() => {
                const result = press(wallet.name, wallet.action);
                sheet.current?.dismiss();
                return result;
              }}
            />
          ))}
        </View>
      </CommonBottomSheet>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  bar: {
    width: "100%",
    height: TOP_BAR_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: PAGE_PX,
  },
  title: { fontSize: vs(16) },
  controls: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  eye: { width: vs(32), height: vs(32) },
  chip: { borderColor: theme.lightAlpha50 },
  chipPressed: { borderColor: theme.white, backgroundColor: theme.lightAlpha15 },
  list: { gap: vs(12) },
}));

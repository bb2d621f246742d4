import { useState } from "react";
import { View } from "react-native";
import type { SharedValue } from "react-native-reanimated";
import { useAppStore } from "@/core/app-store";
import type { HomeWalletActions, HomeWalletItem } from "@/core/remote-config";
import { DEFAULT_BACKGROUND_COLOR, ScreenSheetHeader } from "@/design/frames/ScreenSheetHeader";
import { vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { useWalletSlideBalance } from "./balances";
import { HeaderActions } from "./HeaderActions";
import { HeaderTopBar, TOP_BAR_HEIGHT } from "./HeaderTopBar";
import { WALLET_CAROUSEL_HEIGHT, WalletCarousel } from "./WalletCarousel";

/** The page dots float above the sheet and move with it. */
const DOTS_HEIGHT = vs(42);

/** What the sheet in its usual place leaves free; a low sheet uncovers the actions as well. */
export const HOME_HEADER_HEIGHT = TOP_BAR_HEIGHT + WALLET_CAROUSEL_HEIGHT + DOTS_HEIGHT;

interface HomeHeaderProps {
  height: number;
  animatedIndex: SharedValue<number>;
  progress: SharedValue<number>;
  data: HomeWalletItem[];
}

export function HomeHeader({ height, animatedIndex, progress, data }: HomeHeaderProps) {
  const [currentIndex, setCurrentIndex] = useState(0);
  const current = data[currentIndex];
  const { hasQuerySuccess } = useWalletSlideBalance(current, true);
  const toggleShowPassword = useAppStore((state) => state.toggleShowPassword);
  return (
    <ScreenSheetHeader
      height={height}
      animatedIndex={animatedIndex}
      colors={getColors(current)}
      waveFillColor={current?.locked || current?.type === "SILVER" ? themes.light.white : DEFAULT_BACKGROUND_COLOR}
      disableAnimation
    >
      <HeaderTopBar onTogglePassword={toggleShowPassword} data={data} />
      <View style={{ height: WALLET_CAROUSEL_HEIGHT }}>
        {data.length > 0 ? <WalletCarousel items={data} progress={progress} onIndexChange={setCurrentIndex} /> : null}
      </View>
      <HeaderActions actions={getVisibleActions(current, hasQuerySuccess)} animatedIndex={animatedIndex} />
    </ScreenSheetHeader>
  );
}

function getColors(item: HomeWalletItem | undefined) {
  // The header looks the same in every theme.
  if (item?.locked) return [themes.light.B300, themes.light.B600] as const;
  return [
    item?.backgroundColor || DEFAULT_BACKGROUND_COLOR,
    item?.defaultBackgroundColor || DEFAULT_BACKGROUND_COLOR,
  ] as const;
}

/** Some actions name the wallet in their address; they wait until the bank has answered for it. */
function getVisibleActions(item: HomeWalletItem | undefined, isLoaded: boolean): HomeWalletActions | undefined {
  const actions = item?.actions;
  return actions && { ...actions, items: actions.items?.filter(({ requiresId }) => isLoaded || !requiresId) };
}

import { View } from "react-native";
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { usePress } from "@/core/press";
import type { HomeWalletActionItem, HomeWalletActions } from "@/core/remote-config";
import { BaseButton } from "@/design/controls/Button";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { useIsRaised } from "@/design/frames/SheetHandle";
import { PAGE_PX, setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { fonts } from "@/design/theme";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { HeaderServiceButton } from "./HeaderServiceButton";
import { useHomeWalletPress } from "./wallets";

export const HEADER_ACTIONS_HEIGHT = vs(124);

interface HeaderActionsProps {
  actions: HomeWalletActions | undefined;
  animatedIndex: SharedValue<number>;
}

/** What can be done with the entry in view; the raised sheet covers it. */
export function HeaderActions({ actions, animatedIndex }: HeaderActionsProps) {
  const styles = useStyles();
  const press = useHomeWalletPress();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [0, 1], [1, 0], Extrapolation.CLAMP),
  }));
  // What has faded out is out of reach for presses and keys: a part of it lies above the raised sheet.
  const isOut = useIsRaised(animatedIndex);
  const { type, items = [] } = actions ?? {};

  return (
    <Animated.View style={[styles.area, fade, isOut && styles.out]}>
      {type === "ICON" ? (
        <View style={styles.row}>
          {items.map((item) => (
            <HeaderServiceButton
              key={item.name}
              title={item.title}
              icon={<ConfigIcon nameOrUrl={item.icon} color="$white" />}
              onPress={() => press(item.name, item)}
            />
          ))}
        </View>
      ) : null}
      {type === "BUTTON" ? (
        <View style={styles.column}>
          {items.map((item) => (
            <OutlinedButton key={item.name} item={item} onPress={() => press(item.name, item)} />
          ))}
        </View>
      ) : null}
    </Animated.View>
  );
}

function OutlinedButton({ item, onPress }: { item: HomeWalletActionItem; onPress: () => unknown }) {
  const styles = useStyles();
  const { onePress, isRunning } = usePress();
  return (
    <BaseButton
      isLoading={isRunning}
      loader={<AnimatedLoader />}
      onPress={() => void onePress(onPress)}
      style={styles.button}
      textStyle={styles.buttonText}
      pressStyle={styles.buttonPressed}
    >
      {item.title}
    </BaseButton>
  );
}

const useStyles = createStyles((theme) => ({
  area: { width: "100%", height: HEADER_ACTIONS_HEIGHT, paddingHorizontal: PAGE_PX, justifyContent: "center" },
  out: { display: "none" },
  row: { flexDirection: "row", justifyContent: "space-evenly" },
  column: { gap: vs(12) },
  button: { height: vs(48), borderWidth: 1, borderColor: theme.lightAlpha50, ...setBorderRadius(12) },
  buttonText: { color: theme.white, fontFamily: fonts.heading, fontSize: vs(16), fontWeight: "600" },
  buttonPressed: { backgroundColor: theme.lightAlpha10 },
}));

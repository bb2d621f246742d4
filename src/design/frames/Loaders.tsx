import { useEffect } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { IS_IOS } from "@/core/platform";
import { restPresses } from "@/core/press-rest";
import { createStyles, resolveColor, useTheme, type Color } from "@/design/styles";
import { LoaderDots } from "./loader-dots";

interface AnimatedLoaderProps extends ViewProps {
  /** Width and height of each dot. */
  size?: number;
  /** "dark" on white surfaces, "light" on coloured ones. */
  mode?: "light" | "dark";
  color?: Color;
}

/** Three dots that light up in turn. */
export function AnimatedLoader({ size = 7, mode = "light", color, style, ...props }: AnimatedLoaderProps) {
  const styles = useStyles();
  const theme = useTheme();
  const backgroundColor = resolveColor(theme, color) ?? (mode === "dark" ? theme.B600 : theme.white);
  // Whoever is tired of waiting taps again, just when something else has taken its place.
  useEffect(() => restPresses, []);
  const dot = [styles.dot, { width: size, height: size, backgroundColor }];
  return (
    <View
      role="progressbar"
      aria-label="در حال بارگذاری"
      // An iPhone reads out no other view by its name; on Android it would be a stop of its own in a button.
      accessible={IS_IOS}
      {...props}
      style={[styles.dots, style]}
    >
      <LoaderDots style={dot} />
    </View>
  );
}

/** Covers its parent while that loads. */
export function GeneralLoading({ style, ...props }: ViewProps) {
  const styles = useStyles();
  const theme = useTheme();
  return (
    <View {...props} style={[styles.overlay, style]}>
      <AnimatedLoader mode={theme.name === "dark" ? "light" : "dark"} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  dots: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  dot: { borderRadius: 3, marginHorizontal: 3 },
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.grey1,
    opacity: 0.9,
  },
}));

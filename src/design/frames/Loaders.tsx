import { StyleSheet, View, type ViewProps } from "react-native";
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
  const theme = useTheme();
  const backgroundColor = resolveColor(theme, color) ?? (mode === "dark" ? theme.B600 : theme.white);
  const dot = [styles.dot, { width: size, height: size, backgroundColor }];
  return (
    <View role="progressbar" {...props} style={[styles.dots, style]}>
      <LoaderDots style={dot} />
    </View>
  );
}

/** Covers its parent while that loads. */
export function GeneralLoading({ style, ...props }: ViewProps) {
  const { overlay } = useOverlayStyles();
  const theme = useTheme();
  return (
    <View {...props} style={[overlay, style]}>
      <AnimatedLoader mode={theme.name === "dark" ? "light" : "dark"} />
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  dot: { borderRadius: 3, marginHorizontal: 3 },
});

const useOverlayStyles = createStyles((theme) => ({
  overlay: {
    position: "absolute",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.grey1,
    opacity: 0.9,
  },
}));

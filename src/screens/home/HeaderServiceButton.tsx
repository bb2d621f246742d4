import type { ReactNode } from "react";
import { Pressable, View } from "react-native";
import { usePress } from "@/core/press";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Caption } from "@/design/text";
import { fonts } from "@/design/theme";

interface HeaderServiceButtonProps {
  title: string;
  icon: ReactNode;
  onPress: () => unknown;
}

export function HeaderServiceButton({ title, icon, onPress }: HeaderServiceButtonProps) {
  const styles = useStyles();
  const { onePress, isRunning } = usePress();
  return (
    <Pressable
      role="button"
      aria-busy={isRunning}
      onPress={() => void onePress(onPress)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <View style={styles.box}>{isRunning ? <AnimatedLoader /> : icon}</View>
      <Caption numberOfLines={1} color="$white" style={styles.title}>
        {title}
      </Caption>
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  button: { width: "33%", alignItems: "center", gap: vs(16) },
  pressed: { opacity: 0.6 },
  box: {
    width: vs(56),
    height: vs(56),
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: theme.lightAlpha50,
    ...setBorderRadius(12),
  },
  title: { fontFamily: fonts.heading, fontWeight: "600", textAlign: "center" },
}));

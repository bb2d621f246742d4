import type { ReactNode } from "react";
import { Pressable, View } from "react-native";
import { usePress } from "@/core/press";
import { Badge } from "@/design/frames/Badge";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Caption } from "@/design/text";
import type { ServicePressHandler } from "./useServices";

interface ServiceButtonProps {
  title: string;
  icon: ReactNode;
  onPress: ServicePressHandler;
  /** Only marks the tile: pressing it still does what the server says. */
  comingSoon?: boolean;
}

/** A tile, a quarter of its row wide. */
export function ServiceButton({ title, icon, onPress, comingSoon = false }: ServiceButtonProps) {
  const styles = useStyles();
  const { onePress, isRunning } = usePress();
  return (
    <Pressable
      role="button"
      aria-label={comingSoon ? `${title}، به زودی` : title}
      aria-busy={isRunning}
      disabled={isRunning}
      onPress={() => void onePress(onPress)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View>
        {comingSoon ? <Badge variant="danger" title="به زودی" style={styles.badge} /> : null}
        <View style={styles.icon}>{isRunning ? <AnimatedLoader mode="dark" /> : icon}</View>
      </View>
      <Caption style={styles.title}>{title}</Caption>
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  tile: { width: "25%", alignItems: "center", gap: vs(8) },
  pressed: { opacity: 0.6 },
  badge: { position: "absolute", top: -vs(11), left: vs(4), zIndex: 1 },
  icon: {
    width: vs(64),
    height: vs(64),
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: theme.primary900,
    backgroundColor: theme.grey1,
    ...setBorderRadius(16),
  },
  title: { textAlign: "center", paddingHorizontal: vs(2) },
}));

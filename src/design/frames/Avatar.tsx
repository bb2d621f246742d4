import { Image } from "expo-image";
import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

interface AvatarProps extends ViewProps {
  uri?: string;
  /** Shown when there is no `uri`. */
  defaultIcon?: ReactNode;
}

export function Avatar({ uri, defaultIcon, style, ...props }: AvatarProps) {
  const styles = useStyles();
  return (
    <View {...props} style={[styles.circle, style]}>
      {uri ? <Image source={{ uri }} contentFit="cover" accessibilityLabel="" style={styles.image} /> : defaultIcon}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  circle: {
    width: vs(48),
    height: vs(48),
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.P900,
    borderRadius: vs(24),
  },
  image: { width: 24, height: 24 },
}));

import type { ComponentType, ReactNode } from "react";
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from "react-native";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body3 } from "@/design/text";
import { Badge } from "./Badge";

interface ActionButtonProps extends Omit<PressableProps, "children" | "disabled" | "style"> {
  title?: string;
  icon?: ComponentType<{ color?: string }>;
  /** Takes the place of icon and title. */
  children?: ReactNode;
  comingSoon?: boolean;
  /** Changes the look only: a tile that must not act gets no `onPress`. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A tile of the row under a balance. */
export function ActionButton({
  title,
  icon: Icon,
  children,
  comingSoon,
  disabled = false,
  style,
  ...props
}: ActionButtonProps) {
  const styles = useStyles();
  const theme = useTheme();
  return (
    <Pressable
      role={props.onPress ? "button" : undefined}
      aria-disabled={disabled}
      {...props}
      style={[styles.tile, disabled && styles.disabled, style]}
    >
      {children ?? (
        <>
          {Icon ? <Icon color={disabled ? theme.B800 : theme.primary} /> : null}
          <Body3 disabled={disabled} style={styles.title}>
            {title}
          </Body3>
        </>
      )}
      {comingSoon ? <Badge title="به زودی" variant="danger" style={styles.badge} /> : null}
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  tile: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: vs(8),
    minHeight: vs(80),
    paddingTop: vs(16),
    borderWidth: 1,
    borderColor: theme.C700,
    borderRadius: vs(12),
    userSelect: "none",
    cursor: "pointer",
  },
  disabled: { borderColor: theme.B800, cursor: "auto" },
  title: { paddingBottom: vs(8) },
  badge: { position: "absolute", top: -vs(11), left: vs(4), zIndex: 1 },
}));

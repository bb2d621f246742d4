import type { ComponentType } from "react";
import { Pressable, View } from "react-native";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles, type Color } from "@/design/styles";
import { Body1 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { ConfigIcon } from "@/icons/ConfigIcon";
import type { IconProps } from "@/icons/icon";
import { AnimatedLoader } from "./Loaders";
import { Row } from "./Row";

export interface BottomSheetMenuItem {
  /** Also the row's key: unique within one menu. */
  title: string;
  icon?: ComponentType;
  onPress?: () => void;
  isLoading?: boolean;
}

export function BottomSheetMenu({ items }: { items: BottomSheetMenuItem[] }) {
  const styles = useStyles();
  return items.map(({ title, icon: Icon, onPress, isLoading }, at) => (
    <Row
      key={title}
      onPress={onPress}
      aria-busy={isLoading}
      style={styles.menuRow}
      iconLead={Icon ? <Icon /> : undefined}
      button={isLoading ? <AnimatedLoader mode="dark" /> : <ChevronLeft />}
      containerProps={{ style: [styles.menuBody, at < items.length - 1 && styles.underlined] }}
    >
      <Body1 style={styles.menuTitle}>{title}</Body1>
    </Row>
  ));
}

export interface MenuItemProps {
  title: string;
  /** A text is the name or the address that the server gives for it. */
  icon?: ComponentType<IconProps> | string;
  iconColor?: Color;
  action?: () => void;
  borderBottom?: boolean;
  disableChevron?: boolean;
  isLoading?: boolean;
}

/** One row of a menu. Its action waits for a frame, so that the pressed look is drawn before a sheet slides away. */
export function MenuItem({
  title,
  icon: Icon,
  iconColor,
  action,
  borderBottom = false,
  disableChevron = false,
  isLoading = false,
}: MenuItemProps) {
  const styles = useStyles();
  const icon =
    typeof Icon === "string" ? <ConfigIcon nameOrUrl={Icon} color={iconColor} /> : Icon && <Icon color={iconColor} />;
  const chevron = disableChevron ? undefined : <ChevronLeft color="$B400" />;
  return (
    <Pressable
      role={action ? "button" : undefined}
      aria-busy={isLoading}
      onPress={action && (() => requestAnimationFrame(action))}
      style={styles.item}
    >
      <Row style={styles.itemRow} iconLead={icon} button={isLoading ? <AnimatedLoader mode="dark" /> : chevron}>
        <Body1>{title}</Body1>
      </Row>
      <View style={[styles.divider, borderBottom && styles.dividerShown]} />
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  menuRow: { paddingHorizontal: PAGE_PX },
  menuBody: { paddingVertical: vs(8) },
  underlined: { borderBottomWidth: 1, borderBottomColor: theme.B800 },
  menuTitle: { paddingRight: vs(12) },
  // The icon itself, not the box around it, begins where the page's content does.
  item: { paddingRight: PAGE_PX - vs(12), cursor: "pointer" },
  itemRow: { paddingVertical: vs(8), paddingLeft: PAGE_PX, cursor: "pointer" },
  divider: { marginRight: vs(48), marginLeft: PAGE_PX, borderBottomWidth: 1, borderBottomColor: "transparent" },
  dividerShown: { borderBottomColor: theme.B800 },
}));

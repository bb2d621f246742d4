/*
 * Shows a shortcut's icon and title as a card, and runs the shortcut's configured action when
 * pressed.
 */
import { StyleSheet } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { ConfigIcon } from "@/icons/ConfigIcon";
import type { CreditHomeShortcut } from "./api";

export function CreditShortcutTile({ shortcut: { title, icon, action } }: { shortcut: CreditHomeShortcut }) {
  return (
    <OutlinedCard onPress={() => runConfigAction(action)} style={styles.tile}>
      <ConfigIcon nameOrUrl={icon} size={vs(40)} />
      <Body1>{title}</Body1>
    </OutlinedCard>
  );
}

/**
 * Tiles put side by side in a row share its width equally through flex, whatever the length of
 * their titles.
 */
const styles = StyleSheet.create({ tile: { flex: 1, alignItems: "flex-start", gap: vs(8) } });

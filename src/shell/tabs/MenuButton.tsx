/*
 * Draws the button that leads to the menu page, with a Persian label because its icon carries no
 * text.
 */
import { router } from "expo-router";
import { IconButton } from "@/design/controls/Button";
import { SettingsAndAccount } from "@/icons/SettingsAndAccount";

export function MenuButton() {
  return (
    <IconButton id="menu-button" aria-label="منو" onPress={() => router.navigate("/menu")}>
      <SettingsAndAccount color="$primary" />
    </IconButton>
  );
}

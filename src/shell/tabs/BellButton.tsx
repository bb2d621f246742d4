/*
 * Turns the unread status query into a single flag that picks both the icon and the Persian label,
 * so that the eye and a screen reader get the same news.
 */
import { router } from "expo-router";
import { useGetDialogUnreadStatusQuery } from "@/core/notifications/queries";
import { IconButton } from "@/design/controls/Button";
import { useTheme } from "@/design/styles";
import { AlertNotification } from "@/icons/AlertNotification";
import { Notification } from "@/icons/Notification";

/** Leads to the inbox; the bell is marked while something there is unread. */
export function BellButton({ mode = "dark" }: { mode?: "dark" | "light" }) {
  const theme = useTheme();
  const { data, isError } = useGetDialogUnreadStatusQuery();
  // A count that is still loading or missing is taken as 0, and after an error the bell stays
  // plain.
  const hasUnread = !isError && (data?.unreadCount ?? 0) > 0;
  const Bell = hasUnread ? AlertNotification : Notification;
  return (
    <IconButton
      aria-label={hasUnread ? "پیام‌ها، پیام خوانده‌نشده دارید" : "پیام‌ها"}
      onPress={() => router.navigate("/inbox")}
    >
      <Bell color={mode === "dark" ? theme.primaryNormal : theme.secondary1000} />
    </IconButton>
  );
}

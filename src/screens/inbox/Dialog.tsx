/*
 * Shows one conversation: the writer in the header, a pattern behind, the messages on top. A
 * dialog waiting in the navigation store is used only if its id matches the one in the address,
 * and it adds no more than a fallback title and the reading position. The id alone is enough for
 * the header and the messages to load their own data.
 */
import { Stack, useFocusEffect } from "expo-router";
import { useState } from "react";
import { View } from "react-native";
import { useParams } from "@/core/navigation";
import { getNavState, useNavStore } from "@/core/navigation-store";
import type { NotificationDialog } from "@/core/notifications/api";
import { createStyles } from "@/design/styles";
import { DialogHeader } from "./DialogHeader";
import { DialogMessages } from "./DialogMessages";
import { PatternBackground } from "./PatternBackground";

/** The list hands the tapped dialog over; who comes by the address alone has none. */
function useHandedOver(dialogId: string) {
  // Kept in state, because the store is cleared when the screen loses focus and a later render
  // would find nothing there.
  const [dialog] = useState(() => {
    const state = getNavState<NotificationDialog>();
    return state?.id === dialogId ? state : undefined;
  });
  useFocusEffect(forgetWhenLeft);
  return dialog;
}
/**
 * Does nothing on focus; the returned function is the cleanup that runs on leaving. Defined
 * outside the component to keep one identity, since a new function on each render would clean up
 * at once.
 */
const forgetWhenLeft = () => () => useNavStore.getState().clearState();

export default function Dialog() {
  const styles = useStyles();
  const { dialogId = "" } = useParams();
  const dialog = useHandedOver(dialogId);
  return (
    <View style={styles.page}>
      <Stack.Screen options={{ headerTitle: () => <DialogHeader dialogId={dialogId} listedTitle={dialog?.title} /> }} />
      <PatternBackground />
      <DialogMessages dialogId={dialogId} lastSeenId={dialog?.lastSeenMessage?.id} hasUnread={!!dialog?.unreadCount} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({ page: { flex: 1, backgroundColor: theme.primary1000 } }));

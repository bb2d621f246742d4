/*
 * Loads the writer's details by dialog id and draws picture, name and a line of description as the
 * title of the screen. Placeholders take their place during the first load. After a failed request
 * the picture falls back to the megaphone and the description is left out.
 */
import { StyleSheet, View } from "react-native";
import { useGetDialogDetailsQuery } from "@/core/notifications/queries";
import { Avatar } from "@/design/frames/Avatar";
import { PageTitle } from "@/design/frames/PageTitle";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { Caption } from "@/design/text";
import { Megaphone } from "@/icons/Megaphone";

interface DialogHeaderProps {
  dialogId: string;
  /** From the list of dialogs, for the case that the writer can't be loaded. */
  listedTitle?: string;
}

/** Who wrote the messages below. */
export function DialogHeader({ dialogId, listedTitle }: DialogHeaderProps) {
  const { data: peer, isLoading } = useGetDialogDetailsQuery({ dialogId });
  if (isLoading) {
    return (
      <View style={styles.title}>
        <Skeleton width={48} height={48} borderRadius={vs(24)} />
        <Skeleton width={60} height={22} />
      </View>
    );
  }
  // The name is chosen with `||`, so an empty string counts as missing too: a name of "" with the
  // listed title "A" shows "A", and without either the general heading stands.
  return (
    <View style={styles.title}>
      <Avatar uri={peer?.profileImageAsBase64} defaultIcon={<Megaphone />} />
      <View style={styles.texts}>
        <PageTitle numberOfLines={1}>{peer?.name || listedTitle || "اعلان‌ها"}</PageTitle>
        {peer?.description ? (
          <Caption numberOfLines={1} color="$secondary500">
            {peer.description}
          </Caption>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The minWidth of 0 lets the texts shrink below their natural width, so that a long name is cut to
 * one line rather than widening the header.
 */
const styles = StyleSheet.create({
  title: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: vs(8) },
  texts: { flex: 1, minWidth: 0, justifyContent: "center" },
});

/*
 * Draws one dialog of the inbox: picture, title, up to two lines of the last message, and beside
 * them its date and a badge for what is unread. It keeps no state and loads nothing. The parent
 * hands in the dialog, handles the press and says which row is the last, as that one gets no
 * separator.
 */
import { View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import type { NotificationDialog } from "@/core/notifications/api";
import { Avatar } from "@/design/frames/Avatar";
import { Row } from "@/design/frames/Row";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Megaphone } from "@/icons/Megaphone";

interface DialogRowProps {
  dialog: NotificationDialog;
  isLast: boolean;
  onPress: () => void;
}

export function DialogRow({ dialog, isLast, onPress }: DialogRowProps) {
  const styles = useStyles();
  // A dialog without a count is taken as fully read, which hides the badge.
  const { title, profileImageAsBase64, lastDialogMessage, unreadCount = 0 } = dialog;
  // The badge stops counting at two digits: 99 shows as 99, while 100 shows as +99. Its label is
  // made from the uncapped number, so a screen reader still tells the exact count.
  return (
    <>
      <Row
        onPress={onPress}
        style={styles.row}
        containerProps={{ style: styles.content }}
        iconLead={<Avatar uri={profileImageAsBase64} defaultIcon={<Megaphone />} />}
        button={
          <View style={styles.trailing}>
            <Body4 color="$textColorLighter">{lastDialogMessage?.persianDate}</Body4>
            {unreadCount > 0 && (
              <Body4 aria-label={`${toFaNum(unreadCount)} پیام خوانده‌نشده`} style={styles.unread}>
                {unreadCount > 99 ? "+99" : unreadCount}
              </Body4>
            )}
          </View>
        }
      >
        <View style={styles.texts}>
          <Body1 numberOfLines={1} style={styles.title}>
            {title || "گفتگوی بدون عنوان"}
          </Body1>
          <Body4 numberOfLines={2} color="$secondary600">
            {lastDialogMessage?.text}
          </Body4>
        </View>
      </Row>
      {!isLast && <View style={styles.separator} />}
    </>
  );
}

/**
 * The badge has a fixed width, so 1 and +99 take the same room, and it is set from left to right
 * to keep the plus sign in front of the digits. Its overflow is hidden because a radius alone
 * doesn't round the background of a text on iOS.
 */
const useStyles = createStyles((theme) => ({
  row: { paddingVertical: vs(16) },
  content: { alignItems: "baseline" },
  texts: { paddingRight: vs(16), paddingLeft: vs(8) },
  title: { maxWidth: vs(200) },
  // From the top of its box, where the title's line is too.
  trailing: { height: "100%", alignItems: "center", gap: vs(4) },
  unread: {
    alignSelf: "flex-end",
    width: vs(32),
    marginTop: vs(4),
    ...setBorderRadius(12),
    overflow: "hidden",
    backgroundColor: theme.primary600,
    color: theme.white,
    textAlign: "center",
    writingDirection: "ltr",
  },
  separator: { height: vs(1), marginRight: vs(64), backgroundColor: theme.B800 },
}));

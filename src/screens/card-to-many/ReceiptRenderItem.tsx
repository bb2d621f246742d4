/*
 * Draws one transfer as a heading with date, time and a refresh button, followed by its payments.
 * Refreshing sends the transfer's id, but the answer isn't read here: what is drawn comes from
 * `item`, so a changed status has to arrive through the props.
 */
import { View } from "react-native";
import { formattedDate, formattedTime } from "@/core/format/dates";
import { IconButton } from "@/design/controls/Button";
import { Chip } from "@/design/frames/Chip";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body4 } from "@/design/text";
import { Refresh } from "@/icons/Refresh";
import type { TiksaTransferReceiptGroup } from "./api";
import { useGetReceiptsTiksaTransferMutation } from "./queries";
import { ReceiptItem } from "./ReceiptItem";

/** One transfer: when it was, and a card for each recipient. */
export function ReceiptRenderItem({ item }: { item: TiksaTransferReceiptGroup }) {
  const styles = useStyles();
  // Each transfer has its own mutation, so the loader turns in the heading that was pressed and
  // not in the others.
  const refresh = useGetReceiptsTiksaTransferMutation();
  // The refresh button's label includes date and time, as a screen reader would otherwise meet the
  // same label at each transfer. A transfer without `receipts` shows its heading alone.
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <Chip style={styles.date}>
          <Body4 color="$textColorLight">{formattedDate(item.createdAt)}</Body4>
        </Chip>
        <View style={styles.time}>
          <Body4 color="$textColorLight">{formattedTime(item.createdAt)}</Body4>
          <IconButton
            aria-label={`به‌روزرسانی انتقال ${formattedDate(item.createdAt)} ${formattedTime(item.createdAt)}`}
            onPress={() => refresh.mutate({ receiptId: item.id })}
          >
            {refresh.isPending ? <AnimatedLoader mode="dark" size={4} /> : <Refresh color="$B400" />}
          </IconButton>
        </View>
      </View>
      {item.receipts?.map((receipt, at) => (
        <ReceiptItem key={at} value={receipt} />
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  group: { gap: vs(8), paddingBottom: vs(16) },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  date: { backgroundColor: theme.B900 },
  time: { flexDirection: "row", alignItems: "center" },
}));

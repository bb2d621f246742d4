/*
 * Draws one payment as a card and keeps the sheet with its details next to it. Each card opens its
 * own sheet through a ref, so the list needs no state for which one is open. Card and sheet read
 * the same receipt and show the same status, which `Status` looks up in `statusMapper`. The two
 * share buttons in the sheet run one handler, which shares the text that `getMessage` makes of the
 * receipt.
 */
import { useRef } from "react";
import { Pressable, View } from "react-native";
import { IS_WEB } from "@/core/platform";
import { usePress } from "@/core/press";
import { shareText } from "@/core/share";
import { IconButton, SecondaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { DetailItem } from "@/design/frames/DetailItem";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Row } from "@/design/frames/Row";
import { PAGE_PX, setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ArrowLeft } from "@/icons/ArrowLeft";
import { Share } from "@/icons/Share";
import { Amount } from "./AmountRow";
import type { TiksaTransferReceipt } from "./api";
import { exactTimeOf, getMessage, statusMapper } from "./receipt";

/** One payment of a transfer; a press shows its details. */
export function ReceiptItem({ value }: { value: TiksaTransferReceipt }) {
  const styles = useStyles();
  const sheet = useRef<CommonBottomSheetRef>(null);
  const { onePress } = usePress();
  // Both share buttons come through the same `onePress`, so they are guarded together and not each
  // by itself.
  const share = () =>
    void onePress(async () => {
      // Awaited, so that on the web the sheet closes after the sharing has finished; if sharing
      // rejects, the sheet stays open.
      await shareText({ title: "رسید تراکنش", text: getMessage(value) });
      if (IS_WEB) sheet.current?.dismiss();
    });
  // Kept as props and spread into two rows, so the card and the details can't come to differ in
  // title or value.
  const status = { title: "وضعیت:", value: <Status {...value} /> };
  // The status row on the card is not accessible by itself, because it lies inside a button that
  // is one element for a screen reader. The sheet has no side padding of its own, as
  // `styles.details` brings it. The logo and the description are left out when the receipt has
  // none.
  return (
    <>
      <Pressable role="button" onPress={() => sheet.current?.present()} style={styles.card}>
        <View style={styles.payment}>
          <View style={styles.lines}>
            <View style={styles.line}>
              <Body1 style={styles.name}>{value.recipientName}</Body1>
              <View style={styles.amount}>
                <Amount amount={value.amount} />
              </View>
            </View>
            <View style={styles.line}>
              <Body4 color="$textColorLight">{value.bankName}</Body4>
              <Body4 color="$textColorLight">{value.recipientIdentifier}</Body4>
            </View>
          </View>
          <ArrowLeft />
        </View>
        <DetailItem {...status} accessible={false} />
      </Pressable>
      <CommonBottomSheet
        ref={sheet}
        title="جزئیات انتقال"
        px={0}
        enabledContentSize
        footerComponent={(props) => (
          <BottomSheetFooter {...props}>
            <SecondaryButton onPress={share} style={styles.share}>
              اشتراک متن
            </SecondaryButton>
          </BottomSheetFooter>
        )}
      >
        <View style={styles.details}>
          <Row
            iconLead={
              value.bankIconUrl ? <MemoizeImage source={{ uri: value.bankIconUrl }} style={styles.logo} /> : null
            }
            button={
              <IconButton aria-label="اشتراک‌گذاری" onPress={share}>
                <Share />
              </IconButton>
            }
          >
            <Body1>{value.recipientName}</Body1>
            <Body4 color="$textColorLight">{value.bankName}</Body4>
          </Row>
          <DetailItem title="تاریخ و ساعت:" value={exactTimeOf(value)} />
          <DetailItem title="پرداخت از:" value={value.sourceDepositNumber} />
          <DetailItem title="پرداخت به:" value={value.recipientIdentifier} />
          <DetailItem {...status} />
          {value.description ? <DetailItem title="توضیحات:" value={value.description} /> : null}
        </View>
      </CommonBottomSheet>
    </>
  );
}

/** Nothing for a status that the app doesn't know. */
function Status({ status }: Pick<TiksaTransferReceipt, "status">) {
  const styles = useStyles();
  const known = statusMapper.get(status);
  // The row's title still stands, since it belongs to the `DetailItem` around this component; just
  // the value is missing.
  if (!known) return null;
  // The icon is renamed with a capital letter because JSX takes a lowercase tag for a built-in
  // element and not for a variable.
  const { label, icon: Icon, color } = known;
  return (
    <View style={styles.status}>
      <Body1>{label}</Body1>
      <Icon color={color} />
    </View>
  );
}

/**
 * A long name shrinks and the amount doesn't, so the figure keeps its full width when both compete
 * for one line.
 */
const useStyles = createStyles((theme) => ({
  card: { gap: vs(8), padding: vs(16), borderWidth: 1, borderColor: theme.B800, ...setBorderRadius(16) },
  payment: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  lines: { flex: 1, gap: vs(4) },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: vs(8) },
  name: { flexShrink: 1 },
  amount: { flexShrink: 0 },
  status: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  details: { gap: vs(16), paddingHorizontal: PAGE_PX },
  logo: { width: vs(32), height: vs(32) },
  share: { width: "100%" },
}));

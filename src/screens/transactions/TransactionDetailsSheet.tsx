import type { RefObject } from "react";
import { inRials } from "@/core/format/numbers";
import { asNumber } from "@/core/format/records";
import { IconButton, SecondaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { DetailItem } from "@/design/frames/DetailItem";
import { Row } from "@/design/frames/Row";
import { Body1 } from "@/design/text";
import { Share } from "@/icons/Share";
import type { TransactionRecord } from "./api";
import { shareTransaction } from "./share-transaction";
import { buildShareMessage, isDeposit, shownAmount, shownMoment } from "./transaction-text";

interface TransactionDetailsSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  transaction: TransactionRecord | undefined;
}

export function TransactionDetailsSheet({ ref, transaction }: TransactionDetailsSheetProps) {
  const share = () => {
    if (transaction) void shareTransaction(buildShareMessage(transaction), () => ref.current?.dismiss());
  };
  return (
    <CommonBottomSheet
      ref={ref}
      title="جزئیات تراکنش"
      enabledContentSize
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <SecondaryButton onPress={share} style={{ width: "100%" }}>
            اشتراک متن
          </SecondaryButton>
        </BottomSheetFooter>
      )}
    >
      {transaction ? <Details transaction={transaction} onShare={share} /> : null}
    </CommonBottomSheet>
  );
}

function Details({ transaction, onShare }: { transaction: TransactionRecord; onShare: () => void }) {
  const { description, balance, referenceNumber, serialNumber } = transaction;
  const isIn = isDeposit(transaction);
  return (
    <>
      <Row
        button={
          <IconButton aria-label="اشتراک‌گذاری" onPress={onShare}>
            <Share color="$primary" />
          </IconButton>
        }
      >
        <Body1>{description || " "}</Body1>
      </Row>
      <DetailItem
        title={isIn ? "واریز: " : "برداشت: "}
        value={<Body1 color={isIn ? "$success" : "$error"}>{shownAmount(transaction)} ریال</Body1>}
      />
      <DetailItem title="تاریخ و ساعت:" value={shownMoment(transaction)} />
      <DetailItem title="موجودی:" value={inRials(balance)} />
      <DetailItem title="کد رهگیری:" value={referenceNumber} />
      {asNumber(serialNumber) !== 0 ? <DetailItem title="شماره سریال:" value={serialNumber} /> : null}
    </>
  );
}

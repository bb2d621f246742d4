import { StyleSheet } from "react-native";
import { addPanSpaces } from "@/core/format/numbers";
import { IconButton } from "@/design/controls/Button";
import { DetailItem } from "@/design/frames/DetailItem";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { Body1, Body4 } from "@/design/text";
import { Delete } from "@/icons/Delete";
import { AmountRow } from "./AmountRow";
import type { TiksaTransferRecipient } from "./api";

interface RecipientItemProps {
  recipient: TiksaTransferRecipient;
  isRemoving: boolean;
  onRemove: () => void;
}

/** One recipient of the transfer that is being put together. */
export function RecipientItem({ recipient, isRemoving, onRemove }: RecipientItemProps) {
  const { recipientName, recipientIdentifier, identifierType, bankName, bankIconUrl, amount } = recipient;
  const isIban = identifierType === "IBAN";
  return (
    <OutlinedCard style={styles.card}>
      <Row
        iconLead={bankIconUrl ? <MemoizeImage source={{ uri: bankIconUrl }} style={styles.logo} /> : null}
        button={
          <IconButton aria-label={`حذف ${recipientName}`} aria-busy={isRemoving} onPress={onRemove}>
            {isRemoving ? <AnimatedLoader mode="dark" size={4} /> : <Delete />}
          </IconButton>
        }
        style={styles.bank}
      >
        <Body1>{recipientName}</Body1>
        <Body4 color="$textColorLight">{bankName}</Body4>
      </Row>
      <DetailItem
        title={isIban ? "شماره شبا:" : "شماره کارت:"}
        value={isIban ? recipientIdentifier : addPanSpaces(recipientIdentifier)}
      />
      <AmountRow title="مبلغ پرداخت:" amount={amount} />
    </OutlinedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: vs(8) },
  bank: { gap: vs(8) },
  logo: { width: vs(48), height: vs(48) },
});

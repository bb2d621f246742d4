/*
 * Draws one request of the list as a pressable card that opens its detail screen by id. The
 * figures are formatted first, and a missing or zero one becomes an empty string, which Line then
 * leaves out together with its label. So a card grows or shrinks with what the request holds.
 */
import { router } from "expo-router";
import { Pressable } from "react-native";
import { getCalendarFormat } from "@/core/format/dates";
import { toFaNum } from "@/core/format/numbers";
import { IconButton } from "@/design/controls/Button";
import { Avatar } from "@/design/frames/Avatar";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import type { ListedPhysicalDeliveryRequest } from "./api";

/** One request of the list. */
export function PhysicalDeliveryItem({ item }: { item: ListedPhysicalDeliveryRequest }) {
  const styles = useStyles();
  const { id, serialNumber, branch, totalGrams, totalPaymentAmount, statusPersian, statusIconUrl, createdAt } = item;
  // Number() turns undefined and text that isn't numeric into NaN, and "0" into 0; both are falsy
  // and give "". So 0 grams shows no line at all, while "2.5" shows the figure with its unit.
  const figure = (value: number | string | undefined, unit: string) =>
    Number(value) ? `${toFaNum(value)} ${unit}` : "";
  const date = getCalendarFormat(createdAt);
  // The tracking code falls back to the id when serialNumber is empty, so that line always has its
  // place. The date stands outside Row and is dropped when the formatter gives nothing.
  return (
    <Pressable
      role="button"
      onPress={() => router.navigate({ pathname: "/investment/physical-delivery/[id]", params: { id } })}
      style={styles.card}
    >
      <Row
        iconLead={<Avatar uri={statusIconUrl} style={styles.avatar} />}
        button={
          <IconButton>
            <ChevronLeft />
          </IconButton>
        }
        style={styles.row}
        containerProps={{ style: styles.texts }}
      >
        <Body1 numberOfLines={1}>کد رهگیری: {serialNumber || id}</Body1>
        <Line label="شعبه تحویل:" value={branch?.name} />
        <Line label="مجموع گرمی سفارش:" value={figure(totalGrams, "گرم")} />
        <Line label="مبلغ سفارش:" value={figure(totalPaymentAmount, "ریال")} />
        <Line label="وضعیت:" value={statusPersian} isStrong />
      </Row>
      {date ? (
        <Body4 color="$textColorLight" style={styles.date}>
          {date}
        </Body4>
      ) : null}
    </Pressable>
  );
}

/**
 * The value is nested in the label's text, so the two share one line and are cut off together when
 * they are too long. isStrong changes the text style of the value, not of the label.
 */
function Line({ label, value, isStrong }: { label: string; value?: string; isStrong?: boolean }) {
  const Value = isStrong ? Body1 : Body4;
  // Keeps a label from standing without its value; this is what the empty string from figure
  // relies on.
  if (!value) return null;
  return (
    <Body4 numberOfLines={1} color="$textColorLight">
      {label} <Value>{value}</Value>
    </Body4>
  );
}

const useStyles = createStyles((theme) => ({
  card: { marginBottom: vs(8), padding: vs(8), borderWidth: 1, borderRadius: vs(8), borderColor: theme.B800 },
  row: { alignItems: "flex-start" },
  // The chevron's box reaches to the card's edge, where the date ends.
  texts: { paddingStart: vs(12), marginEnd: -vs(12) },
  avatar: { backgroundColor: theme.B900 },
  date: textAtLeft,
}));

import { View } from "react-native";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { Row } from "@/design/frames/Row";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";

interface BillTermRowProps {
  title: string;
  /** May bring its unit along. */
  amount: string;
  checked: boolean;
  payable?: boolean;
  onPress: () => void;
  isLast: boolean;
}

/** One period to choose for payment. */
export function BillTermRow({ title, amount, checked, payable = true, onPress, isLast }: BillTermRowProps) {
  const styles = useStyles();
  const color = payable ? undefined : "$textColorLight";
  const number = amount.replaceAll("ریال", "").trim();
  return (
    <View style={[styles.frame, !payable && styles.dimmed]}>
      <Row
        role="radio"
        aria-checked={checked}
        disabled={!payable}
        onPress={onPress}
        button={<Radiobutton checked={checked} disabled={!payable} />}
        style={styles.row}
      >
        <View style={styles.line}>
          <Body1 numberOfLines={1} color={color} style={styles.title}>
            {title}
          </Body1>
          {number ? (
            <Body1 numberOfLines={1} color={color}>
              {number}
              <Body4 color="$textColorLight"> ریال</Body4>
            </Body1>
          ) : null}
        </View>
      </Row>
      <View style={[styles.separator, isLast && styles.noSeparator]} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  frame: { paddingHorizontal: PAGE_PX },
  dimmed: { opacity: 0.5 },
  row: { paddingVertical: vs(16) },
  line: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  title: { flex: 1 },
  separator: { height: 1, backgroundColor: theme.B800 },
  noSeparator: { backgroundColor: "transparent" },
}));

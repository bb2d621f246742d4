/*
 * Draws one installment as a line: a text block with title, amount and description, and an action
 * link beside it when the installment has an action. The text block is built once and put into one
 * of two frames, so that its content is the same in both.
 */
import { Pressable, View } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { ConfigParts } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body4 } from "@/design/text";
import type { CreditHomeInstallment } from "./api";
import { CreditActionLink } from "./CreditActionLink";

export function CreditInstallmentRow({ installment }: { installment: CreditHomeInstallment }) {
  const styles = useStyles();
  const { title, amount, description, actionTitle, action } = installment;
  const text = (
    <View style={styles.text}>
      {title ? <Body4 color="$textColorLight">{title}</Body4> : null}
      <ConfigParts parts={amount} />
      {description ? <Body4 color="$textColorLight">{description}</Body4> : null}
    </View>
  );
  // Without an action the frame is a plain View, which takes no presses and isn't announced as a
  // button.
  if (!action) return <View style={styles.row}>{text}</View>;
  return (
    <Pressable role="button" onPress={() => runConfigAction(action)} style={styles.row}>
      {text}
      <CreditActionLink title={actionTitle} />
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(8),
    paddingVertical: vs(12),
    borderBottomWidth: 1,
    borderBottomColor: theme.B800,
  },
  text: { flex: 1, alignItems: "flex-start" },
}));

/*
 * Presents one type of loan as a card with a header, a hint and a strip of short features. The
 * action decides whether the card can be pressed and has a link in its header, while the enabled
 * flag only changes how it looks. The two are independent, so a dimmed card with an action still
 * reacts.
 */
import { Fragment } from "react";
import { View } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { HintAlert } from "@/design/frames/Alert";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import type { CreditTypeCardModel } from "./api";
import { CreditActionLink } from "./CreditActionLink";

export function CreditTypeCard({ type }: { type: CreditTypeCardModel }) {
  const styles = useStyles();
  const { title, features, enabled, action, actionTitle, hint } = type;
  // Is false for an enabled type, which style arrays ignore. It goes to the header and the
  // features but not to the card, so that the hint between them stays fully legible.
  const dimmed = !enabled && styles.dimmed;
  // Without an action onPress is undefined. A divider stands before each feature but the first, so
  // three features get two dividers.
  return (
    <OutlinedCard onPress={action && (() => runConfigAction(action))} style={styles.card}>
      <View style={[styles.header, dimmed]}>
        <Body1 numberOfLines={1} style={styles.title}>
          {title}
        </Body1>
        {action ? <CreditActionLink title={actionTitle} /> : null}
      </View>
      <HintAlert hint={hint} />
      {features.length > 0 ? (
        <View style={[styles.features, dimmed]}>
          {features.map((feature, at) => (
            <Fragment key={at}>
              {at > 0 ? <View style={styles.divider} /> : null}
              <Body4 color="$textColorLight" style={styles.feature}>
                {feature}
              </Body4>
            </Fragment>
          ))}
        </View>
      ) : null}
    </OutlinedCard>
  );
}

const useStyles = createStyles((theme) => ({
  card: { gap: vs(12) },
  dimmed: { opacity: 0.5 },
  header: { minHeight: vs(24), flexDirection: "row", alignItems: "center", gap: vs(8) },
  title: { flex: 1 },
  features: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: vs(8),
    paddingHorizontal: vs(12),
    paddingVertical: vs(8),
    borderWidth: 1,
    borderColor: theme.B800,
    borderRadius: vs(8),
  },
  feature: { flexShrink: 1 },
  divider: { width: 1, height: vs(18), backgroundColor: theme.B800 },
}));

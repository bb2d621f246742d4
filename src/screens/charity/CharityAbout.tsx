/*
 * Shows a charity's description and a button that runs the action sent along with it. Either can
 * be missing, and without both there is no card. A press hands the action to
 * `executeServiceAction`, and nothing here waits for the outcome.
 */
import { View } from "react-native";
import { executeServiceAction } from "@/core/service-actions";
import { TextButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { fonts } from "@/design/theme";
import { ArrowUpLeft } from "@/icons/ArrowUpLeft";
import type { CharityDetailRecord } from "./api";

interface CharityAboutProps {
  text?: string;
  /** Leads to the charity's own pages. */
  action?: NonNullable<CharityDetailRecord["about"]>["action"];
}

export function CharityAbout({ text, action }: CharityAboutProps) {
  const styles = useStyles();
  if (!text && !action) return null;
  // A charity with text alone gets past the return above, so `action` may still be undefined here
  // as far as the types can tell. The button that calls this is drawn only when there is one.
  const open = () => {
    if (!action) return;
    // The title is split off because it travels under another key, `persianName`; the rest goes
    // through as it is. `name` follows the spread, so it wins over any `name` in the action
    // itself.
    const { title, ...target } = action;
    // Whoever fails in it tells the customer.
    executeServiceAction({ ...target, name: "tiksayari_charity", persianName: title }).catch(() => undefined);
  };
  return (
    <View style={styles.card}>
      {text ? (
        <View style={styles.texts}>
          <Body1 isHeading>درباره خیریه</Body1>
          <Body4>{text}</Body4>
        </View>
      ) : null}
      {action ? (
        <TextButton
          iconAfter={<ArrowUpLeft color="$primary" />}
          onPress={open}
          style={styles.button}
          textStyle={styles.label}
        >
          {action.title ?? "بازدید از وب‌سایت"}
        </TextButton>
      ) : null}
    </View>
  );
}

/**
 * The card has no padding at its bottom: the text brings its own, and the button can then reach
 * down to the border, where `overflow` clips it to the corners.
 */
const useStyles = createStyles((theme) => ({
  card: {
    marginHorizontal: PAGE_PX,
    paddingTop: vs(12),
    borderWidth: 1,
    borderColor: theme.B800,
    borderRadius: vs(12),
    overflow: "hidden",
  },
  texts: { gap: vs(4), paddingHorizontal: PAGE_PX, paddingBottom: vs(12) },
  button: { paddingHorizontal: PAGE_PX },
  label: { fontFamily: fonts.body, fontSize: vs(12), fontWeight: "400" },
}));

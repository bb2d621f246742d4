/*
 * Draws one message as a white bubble with its text and, below it, its date. Both strings are
 * shown just as they come in.
 */
import { View } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body, Caption } from "@/design/text";

export function Message({ message, date }: { message: string; date: string }) {
  const styles = useStyles();
  return (
    <View style={styles.bubble}>
      <Body color="$black" style={styles.message}>
        {message}
      </Body>
      <Caption color="$grey6" style={styles.date}>
        {date}
      </Caption>
    </View>
  );
}

/**
 * Aligning to the start keeps the text at its own width instead of stretching it; the date opts
 * out of that and sits at the opposite side.
 */
const useStyles = createStyles((theme) => ({
  bubble: {
    alignItems: "flex-start",
    marginHorizontal: vs(16),
    marginBottom: vs(16),
    backgroundColor: theme.white,
    borderRadius: vs(16),
    borderTopRightRadius: vs(4),
    borderBottomLeftRadius: vs(4),
  },
  // A browser would let one long word, such as a link, leave the bubble.
  message: { maxWidth: "100%", padding: vs(16) },
  date: { alignSelf: "flex-end", paddingHorizontal: vs(16), paddingVertical: vs(8) },
}));

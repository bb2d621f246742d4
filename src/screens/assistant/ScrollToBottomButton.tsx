/*
 * Draws a round button over the bottom of a chat, with an optional dot for unread answers. The
 * parent decides when it is mounted and what a press does.
 */
import { View } from "react-native";
import Animated from "react-native-reanimated";
import { IconButton } from "@/design/controls/Button";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { ChevronDown } from "@/icons/ChevronDown";
import { entering } from "./entering";

/** Floats over a chat that is scrolled up; a dot says that there is an answer to read below. */
export function ScrollToBottomButton({ unread, onPress }: { unread: boolean; onPress: () => void }) {
  const styles = useStyles();
  // The wrapper spans the full width to centre the button; `box-none` lets touches beside the
  // button reach the messages underneath.
  return (
    <Animated.View pointerEvents="box-none" style={[styles.place, entering]}>
      <IconButton
        bordered
        aria-label={unread ? "پیام تازه؛ رفتن به آخرین پیام" : "رفتن به آخرین پیام"}
        onPress={onPress}
        style={styles.button}
      >
        <ChevronDown size={vs(20)} />
        {unread ? <View style={styles.dot} /> : null}
      </IconButton>
    </Animated.View>
  );
}

/**
 * The dot's border has the colour of the background, which sets it off from the button as a ring.
 * Since the dot is only visual, the label changes along with it.
 */
const useStyles = createStyles((theme) => ({
  place: { position: "absolute", bottom: vs(24), start: 0, end: 0, alignItems: "center" },
  button: { width: vs(40), height: vs(40), backgroundColor: theme.background, ...setBorderRadius(20) },
  dot: {
    position: "absolute",
    top: -1,
    right: -1,
    width: vs(10),
    height: vs(10),
    borderWidth: 2,
    borderColor: theme.background,
    backgroundColor: theme.primary,
    pointerEvents: "none",
    ...setBorderRadius(5),
  },
}));

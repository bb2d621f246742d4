/*
 * Fills the space behind a screen with rows of megaphones, each turned and faded at random. The
 * grid is worked out once from the window's size and then drawn from state. The layer takes no
 * touches and is hidden from screen readers, so it stays mere decoration.
 */
import { useState } from "react";
import { Dimensions, StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Megaphone } from "@/icons/Megaphone";

const SIZE = vs(24);
const GAP = vs(40);

const oneOf = <Item,>(items: readonly Item[]) => items[Math.floor(Math.random() * items.length)];

function scatter() {
  const { width, height } = Dimensions.get("window");
  // One more than needed, so that the centred grid reaches past both borders: with a size of 24
  // and a gap of 40, a width of 360 gives 360 / 64 = 5.6, rounded up to 6, plus 1 = 7.
  const line = (length: number) => Array.from({ length: Math.ceil(length / (SIZE + GAP)) + 1 });
  return line(height).map(() =>
    line(width).map(() => ({
      transform: [{ rotate: `${oneOf([0, 90, 180, 270])}deg` }],
      opacity: oneOf([0.4, 0.6, 0.8, 1]),
    })),
  );
}

/** Megaphones that lie about differently each time, behind the screen's content. */
export function PatternBackground() {
  // The function itself is handed over, not its result, so React runs it on mount only; a fresh
  // draw on each render would make the pattern flicker.
  const [rows] = useState(scatter);
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]} aria-hidden>
      {rows.map((cells, row) => (
        <View key={row} style={styles.row}>
          {cells.map((look, column) => (
            <View key={column} style={look}>
              <Megaphone size={SIZE} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: "center", justifyContent: "center", gap: GAP, overflow: "hidden", pointerEvents: "none" },
  row: { flexDirection: "row", gap: GAP },
});

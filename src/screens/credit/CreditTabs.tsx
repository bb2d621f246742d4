/*
 * Draws a row of equally wide tabs. The parent holds the chosen value and hears of changes through
 * onValueChange.
 */
import { StyleSheet } from "react-native";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";

interface CreditTabsProps<Value extends string> {
  value: Value;
  onValueChange: (value: Value) => void;
  /** From left to right. */
  items: readonly { value: Value; title: string }[];
}

export function CreditTabs<Value extends string>({ value, onValueChange, items }: CreditTabsProps<Value>) {
  // Only the outer ends are rounded: of two items, the first gets the left radius and the second
  // the right. A single item gets both.
  return (
    <ToggleGroup aria-label="اقساط" value={value} onValueChange={onValueChange}>
      {items.map((item, at) => (
        <ToggleGroupItem
          key={item.value}
          value={item.value}
          leftRadius={at === 0}
          rightRadius={at === items.length - 1}
          style={styles.item}
        >
          {item.title}
        </ToggleGroupItem>
      ))}
    </ToggleGroup>
  );
}

const styles = StyleSheet.create({ item: { flex: 1 } });

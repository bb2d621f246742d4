import { StyleSheet, View } from "react-native";
import { Selector } from "@/design/controls/Selector";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import type { TopUpOperator } from "./api";
import { getColumnItemWidth } from "@/design/columns";
import { getOperatorDefinitionByName } from "./operators";

interface OperatorSelectorsProps {
  operators: TopUpOperator[];
  /** The chosen operator's id. */
  value: string;
  onSelect: (operatorId: string) => void;
}

export function OperatorSelectors({ operators, value, onSelect }: OperatorSelectorsProps) {
  const width = getColumnItemWidth(useScreenDimensions().width, 3, 2 * PAGE_PX, GAP);
  return (
    <View role="radiogroup" aria-label="اپراتور" style={styles.row}>
      {operators.map(({ id, name, persianName }) => {
        const Logo = getOperatorDefinitionByName(name)?.icon;
        const selected = id === value;
        return (
          <Selector
            key={id}
            role="radio"
            selected={selected}
            icon={Logo ? <Logo /> : null}
            onPress={() => onSelect(id)}
            style={[styles.operator, { width }]}
          >
            <Body2 numberOfLines={1} color={selected ? "$P200" : "$textColorPrimary"}>
              {persianName}
            </Body2>
          </Selector>
        );
      })}
    </View>
  );
}

// So narrow that the longest name has room on a small phone.
const GAP = vs(8);

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: GAP },
  operator: { height: vs(48), paddingHorizontal: vs(4) },
});

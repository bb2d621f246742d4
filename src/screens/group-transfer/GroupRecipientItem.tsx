import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ListItem } from "@/design/frames/ListItem";
import { vs } from "@/design/scale";
import { Body2Semibold, Caption } from "@/design/text";
import { Bill } from "@/icons/Bill";

interface GroupRecipientItemProps {
  name: string;
  lines: string[];
  endAdornment: ReactNode;
}

/** One recipient of a group transfer. */
export function GroupRecipientItem({ name, lines, endAdornment }: GroupRecipientItemProps) {
  return (
    <ListItem
      icon={<Bill />}
      renderItem={() => (
        <View accessible style={styles.lines}>
          <Body2Semibold>{name}</Body2Semibold>
          {lines.map((line, at) => (
            <Caption key={at}>{line}</Caption>
          ))}
        </View>
      )}
      endAdornment={endAdornment}
    />
  );
}

const styles = StyleSheet.create({ lines: { flex: 1, gap: vs(4) } });

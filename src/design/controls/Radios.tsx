import type { ReactNode } from "react";
import { useController } from "react-hook-form";
import { Pressable, View } from "react-native";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2Semibold } from "@/design/text";

interface RadioItem {
  value: string;
  disabled?: boolean;
}

interface RadiosProps<Item extends RadioItem> {
  /** What is chosen here. */
  label: string;
  /** The form field that holds the chosen value. */
  name: string;
  items: Item[];
  renderItem: (item: Item, index: number, selected: boolean) => ReactNode;
  disableIndicator?: boolean;
}

export function Radios<Item extends RadioItem>({
  label,
  name,
  items,
  renderItem,
  disableIndicator,
}: RadiosProps<Item>) {
  const styles = useStyles();
  const { field } = useController({ name });
  return (
    <View role="radiogroup" aria-label={label} style={styles.list}>
      {items.map((item, index) => {
        const selected = field.value === item.value;
        return (
          <RadioGroupItem
            key={index}
            id={`${name}-${item.value}`}
            selected={selected}
            disabled={item.disabled}
            disableIndicator={disableIndicator}
            onSelect={() => field.onChange(item.value)}
          >
            {renderItem(item, index, selected)}
          </RadioGroupItem>
        );
      })}
    </View>
  );
}

interface RadioGroupItemProps {
  id: string;
  children: ReactNode;
  selected?: boolean;
  disabled?: boolean;
  disableIndicator?: boolean;
  onSelect: () => void;
}

/** The whole card is the option. */
function RadioGroupItem({
  id,
  children,
  selected = false,
  disabled = false,
  disableIndicator = false,
  onSelect,
}: RadioGroupItemProps) {
  const styles = useStyles();
  return (
    <Pressable
      id={id}
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={onSelect}
      style={[styles.card, disabled && styles.disabledCard, selected && styles.selectedCard]}
    >
      {disableIndicator ? null : (
        <View style={[styles.circle, disabled && styles.disabledCircle]}>
          {selected ? <View style={styles.dot} /> : null}
        </View>
      )}
      {typeof children === "string" ? <Body2Semibold style={styles.label}>{children}</Body2Semibold> : children}
    </Pressable>
  );
}

export function RadiosSkeleton({ itemsCount = 3 }: { itemsCount?: number }) {
  const styles = useStyles();
  return (
    <View style={styles.list}>
      {Array.from({ length: itemsCount }, (_, index) => (
        <View key={index} style={styles.card}>
          <Skeleton width={24} height={24} borderRadius={12} />
          <Skeleton width={90} height={20} borderRadius={4} />
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  list: { gap: vs(8) },
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(8),
    paddingVertical: vs(12),
    paddingHorizontal: vs(16),
    borderWidth: 1,
    borderRadius: vs(10),
    borderColor: theme.secondary900,
    backgroundColor: theme.secondary1000,
  },
  disabledCard: { backgroundColor: theme.grey4 },
  selectedCard: { backgroundColor: theme.primary1000, borderColor: theme.primary800 },
  circle: {
    width: vs(20),
    height: vs(20),
    borderRadius: vs(10),
    borderWidth: 1,
    borderColor: theme.grey10,
    alignItems: "center",
    justifyContent: "center",
  },
  disabledCircle: { borderColor: theme.secondary900 },
  dot: { width: vs(12), height: vs(12), borderRadius: vs(6), backgroundColor: theme.primaryNormal },
  label: { lineHeight: vs(20) },
}));

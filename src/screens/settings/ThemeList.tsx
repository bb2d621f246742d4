/*
 * Shows the layouts side by side as radio buttons with a picture, and below them the description
 * of the chosen one. It holds no state: a tap reports the id, and the mark moves when the parent
 * passes that id back as the value.
 */
import type { ReactNode } from "react";
import { Pressable, View } from "react-native";
import type { ProfileLayoutEnum } from "@/core/iam/types";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { THEME_ITEMS } from "./preferences";

interface ThemeListProps {
  /** Without one of the list the first item counts as chosen. */
  value?: ProfileLayoutEnum;
  /**
   * Also called when the item that is already chosen gets tapped.
   */
  onChange: (skin: ProfileLayoutEnum) => void;
}

export function ThemeList({ value, onChange }: ThemeListProps) {
  const styles = useStyles();
  // The fallback just marks the first item and doesn't report it through onChange. As the result
  // is an entry of THEME_ITEMS itself, the comparison by identity below marks exactly one button.
  const chosen = THEME_ITEMS.find(({ id }) => id === value) ?? THEME_ITEMS[0];
  return (
    <>
      <View role="radiogroup" aria-label="پوسته" style={styles.items}>
        {THEME_ITEMS.map((item) => (
          <SquareButton key={item.id} label={item.title} active={item === chosen} onPress={() => onChange(item.id)}>
            <MemoizeImage source={{ uri: item.image }} contentFit="contain" style={styles.picture} />
          </SquareButton>
        ))}
      </View>
      <Body4 color="$textColorLight" style={styles.description}>
        {chosen.description}
      </Body4>
    </>
  );
}

interface SquareButtonProps {
  label: string;
  active: boolean;
  onPress: () => void;
  /** Stands in the outlined box above the label. */
  children: ReactNode;
}

function SquareButton({ label, active, onPress, children }: SquareButtonProps) {
  const styles = useStyles();
  return (
    <Pressable role="radio" aria-label={label} aria-checked={active} onPress={onPress} style={styles.square}>
      <View style={[styles.box, active && styles.activeBox]}>{children}</View>
      <Body1 color={active ? "$primary" : undefined}>{label}</Body1>
    </Pressable>
  );
}

/**
 * Plain box: inset + 1 of padding and 1 of border; active box: inset and 2. Both add up to inset +
 * 2, so the picture doesn't shift.
 */
const inset = vs(12);

/**
 * The minimum height of the description keeps the content below the pictures equally tall for
 * texts that fit into it.
 */
const useStyles = createStyles((theme) => ({
  items: { flexDirection: "row", justifyContent: "center", gap: vs(16), paddingTop: vs(16) },
  picture: { width: "100%", height: vs(162), borderRadius: vs(8) },
  description: { minHeight: vs(96), marginTop: vs(16), paddingVertical: vs(16) },
  square: { flex: 1, alignItems: "center", gap: vs(16) },
  // Border and inset together take the same room in both states.
  box: { width: "100%", padding: inset + 1, borderWidth: 1, borderColor: theme.B700, borderRadius: vs(16) },
  activeBox: { padding: inset, borderWidth: 2, borderColor: theme.C600 },
}));

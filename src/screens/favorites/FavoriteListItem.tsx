import type { ReactNode } from "react";
import { Pressable, View } from "react-native";
import { en2fa } from "@/core/format/numbers";
import { IconButton } from "@/design/controls/Button";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { BankCard } from "@/icons/BankCard";
import { Bill } from "@/icons/Bill";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { Mobile } from "@/icons/Mobile";
import { More } from "@/icons/More";
import type { FavoriteItem } from "./api";
import { formatFavoriteDescription } from "./queries";

export interface FavoriteListItemProps {
  item: FavoriteItem;
  onPress?: () => void;
  onMorePress?: () => void;
  mb?: number;
  /** Takes the place of the item's own first line, also when it is empty. */
  title?: string;
  /** Takes the place of the item's own picture, also when it is empty. */
  iconLead?: ReactNode;
  showChevron?: boolean;
}

/** For what has no picture of its own: its name would stand further out than the others. */
const drawings = { phone: Mobile, bill: Bill, iban: Bank, account: Bank, card: BankCard };

export function FavoriteListItem({
  item,
  onPress,
  onMorePress,
  mb,
  title = formatFavoriteDescription(item.description, item.bankInfo?.persianName),
  iconLead,
  showChevron = true,
}: FavoriteListItemProps) {
  const styles = useStyles();
  const picture = item.icon || item.bankInfo?.bankIconUrl;
  const Drawing = drawings[item.type];
  const ownLead = picture ? (
    <MemoizeImage source={{ uri: picture }} style={styles.picture} />
  ) : (
    <View style={[styles.picture, styles.drawing]}>
      <Drawing />
    </View>
  );
  return (
    // The card only makes its text easier to hit: a button can't hold the other button.
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={[styles.card, { marginBottom: mb }]}>
      <Pressable role="button" onPress={onPress} style={styles.content}>
        {iconLead === undefined ? ownLead : iconLead}
        <View style={styles.texts}>
          <Body1 numberOfLines={1}>{title}</Body1>
          <Body4 numberOfLines={1} color="$textColorLight">
            {item.value}
          </Body4>
        </View>
      </Pressable>
      {onMorePress ? (
        <IconButton aria-label={`موارد بیشتر برای ${title.trim() || en2fa(item.value)}`} onPress={onMorePress}>
          <More />
        </IconButton>
      ) : null}
      {showChevron ? <ChevronLeft /> : null}
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(8),
    paddingHorizontal: vs(12),
    borderWidth: 1,
    borderRadius: vs(12),
    borderColor: theme.B800,
  },
  content: { flex: 1, flexDirection: "row", alignItems: "center", gap: vs(12), paddingVertical: vs(12) },
  picture: { width: vs(36), height: vs(36) },
  drawing: { alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: vs(4) },
}));

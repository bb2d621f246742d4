import { type RefObject, useState } from "react";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { Avatar } from "@/design/frames/Avatar";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2 } from "@/design/text";
import { CheckboxOff, CheckboxOn } from "@/icons/Checkbox";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { type FavoriteFilter, IFavoriteType } from "./api";
import { useGetFavoriteFiltersQuery } from "./queries";

interface FavoritesFilterSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  /** The kinds that are listed now; none stands for all. */
  selectedTypes: IFavoriteType[];
  onApply: (types: IFavoriteType[]) => void;
}

export function FavoritesFilterSheet({ ref, selectedTypes, onApply }: FavoritesFilterSheetProps) {
  const styles = useStyles();
  const filters = useGetFavoriteFiltersQuery();
  /** Since the sheet was opened. */
  const [changed, setChanged] = useState<IFavoriteType[]>();
  const ticked = changed ?? selectedTypes;
  const toggle = (type: IFavoriteType) =>
    setChanged(ticked.includes(type) ? ticked.filter((one) => one !== type) : [...ticked, type]);
  const close = () => ref.current?.dismiss();

  const row = ({ type, persianName, icon }: FavoriteFilter, at: number, kinds: FavoriteFilter[]) => {
    const isTicked = ticked.includes(type);
    return (
      <Row
        key={type}
        role="checkbox"
        aria-checked={isTicked}
        onPress={() => toggle(type)}
        style={styles.row}
        iconLead={<Avatar defaultIcon={<ConfigIcon nameOrUrl={icon} />} />}
        button={isTicked ? <CheckboxOn /> : <CheckboxOff />}
        containerProps={{ style: [styles.kind, at < kinds.length - 1 && styles.underlined] }}
      >
        <Body2 numberOfLines={1}>{persianName}</Body2>
      </Row>
    );
  };

  return (
    <CommonBottomSheet
      ref={ref}
      title="فیلترها"
      px={0}
      onClose={() => setChanged(undefined)}
      footerComponent={(props) => (
        <BottomSheetFooter {...props} style={styles.footer}>
          <PrimaryButton
            style={styles.button}
            onPress={() => {
              onApply(ticked);
              close();
            }}
          >
            اعمال فیلترها
          </PrimaryButton>
          <SecondaryButton style={styles.button} onPress={close}>
            انصراف
          </SecondaryButton>
        </BottomSheetFooter>
      )}
    >
      <Body1 accessibilityRole="header" style={styles.heading}>
        نوع علاقه‌مندی
      </Body1>
      <OnceLoaded query={filters}>{(all) => all.filter(({ type }) => type !== IFavoriteType.ALL).map(row)}</OnceLoaded>
    </CommonBottomSheet>
  );
}

const useStyles = createStyles((theme) => ({
  heading: { paddingHorizontal: PAGE_PX, paddingBottom: vs(8) },
  row: { paddingHorizontal: PAGE_PX },
  kind: { paddingVertical: vs(16), paddingStart: vs(12) },
  underlined: { borderBottomWidth: 1, borderBottomColor: theme.B800 },
  footer: { flexDirection: "row", gap: vs(16) },
  button: { flex: 1 },
}));

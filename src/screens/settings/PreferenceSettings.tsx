/*
 * Lets the customer change the app's tone and its layout from two settings rows, with a bottom
 * sheet behind them. Both exported rows hand their mutation, items and list to one generic row,
 * which keeps the unsaved pick itself. A tap in the list changes just that pick; the submit button
 * sends it to the bank, and the sheet closes once the save has resolved. The title in the row
 * follows the saved value from the parent, not the pick.
 */
import { useRef, useState, type ComponentType } from "react";
import { StyleSheet } from "react-native";
import { useSetLayoutMutation, useSetToneMutation } from "@/core/iam/queries";
import type { ProfileLayoutEnum, ProfileToneEnum } from "@/core/iam/types";
import { usePress } from "@/core/press";
import { queryClient } from "@/core/query-client";
import { GET_CONFIGS_KEY } from "@/core/remote-config";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { SecondaryLink } from "@/design/frames/SettingRows";
import { PAGE_PX } from "@/design/scale";
import { THEME_ITEMS, TONE_ITEMS, type PreferenceItem } from "./preferences";
import { ThemeList } from "./ThemeList";
import { ToneList } from "./ToneList";

interface RowProps {
  isLoading: boolean;
  borderBottom?: boolean;
}

/** How the app speaks to the customer. */
export function ToneSettings({ tone, ...row }: RowProps & { tone?: ProfileToneEnum }) {
  // No preset goes with the tone: as long as none is saved or picked, no item is marked and the
  // submit button stays disabled.
  const { mutateAsync, isPending } = useSetToneMutation();
  return (
    <PreferenceRow
      {...row}
      label="انتخاب لحن"
      saved={tone}
      items={TONE_ITEMS}
      List={ToneList}
      px={0}
      isSaving={isPending}
      save={(choice) => mutateAsync({ payload: { tone: choice } })}
    />
  );
}

/** What the app looks like, and what the bank puts first in it. */
export function LayoutSettings({ layout, ...row }: RowProps & { layout?: ProfileLayoutEnum }) {
  const { mutateAsync, isPending } = useSetLayoutMutation();
  const save = async (choice: ProfileLayoutEnum) => {
    // Awaited first, so that the configs are fetched again with the new layout already stored. If
    // the mutation rejects, the refresh is skipped and the error travels on to the sheet's submit.
    await mutateAsync({ payload: { layout: choice } });
    // The bank lays the app out anew for the skin.
    void queryClient.invalidateQueries({ queryKey: [GET_CONFIGS_KEY] });
  };
  return (
    <PreferenceRow
      {...row}
      label="انتخاب پوسته"
      saved={layout}
      items={THEME_ITEMS}
      preset={THEME_ITEMS[0].id}
      List={ThemeList}
      px={PAGE_PX}
      isSaving={isPending}
      save={save}
    />
  );
}

interface PreferenceRowProps<Id extends string> extends RowProps {
  label: string;
  saved: Id | undefined;
  items: PreferenceItem<Id>[];
  /** What the list marks before anything was chosen. */
  preset?: Id;
  List: ComponentType<{ value?: Id; onChange: (id: Id) => void }>;
  /** Left and right inner space of the list. */
  px: number;
  isSaving: boolean;
  /**
   * Has to reject when saving fails, since the sheet closes after a fulfilled promise.
   */
  save: (choice: Id) => Promise<unknown>;
}

/** A row that shows what is saved, and its sheet to choose something else in. */
function PreferenceRow<Id extends string>({
  label,
  saved,
  items,
  preset,
  List,
  px,
  isSaving,
  save,
  ...row
}: PreferenceRowProps<Id>) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const { onePress, nextStep } = usePress();
  const [picked, setPicked] = useState<Id>();
  // With NORMAL saved and KORVANTIS tapped, KORVANTIS is marked and would be sent; with nothing
  // tapped it is NORMAL.
  const marked = picked ?? saved ?? preset;

  const open = () => {
    // Closing the sheet doesn't clear the pick, so it is dropped here; otherwise an abandoned
    // choice would be marked again at the next opening.
    setPicked(undefined);
    sheet.current?.present();
  };
  const submit = async () => {
    if (!marked) return;
    // A rejected save ends the function here, so the sheet isn't dismissed and the pick stays
    // marked.
    await save(marked);
    nextStep(() => sheet.current?.dismiss());
  };
  return (
    <>
      <SecondaryLink {...row} label={label} value={items.find(({ id }) => id === saved)?.title} onPress={open} />
      <CommonBottomSheet
        ref={sheet}
        title={label}
        px={px}
        enabledContentSize
        footerComponent={(footer) => (
          <BottomSheetFooter {...footer}>
            <PrimaryButton
              disabled={!marked}
              isLoading={isSaving}
              onPress={() => onePress(submit)}
              style={styles.button}
            >
              {t("common:buttons.submit")}
            </PrimaryButton>
          </BottomSheetFooter>
        )}
      >
        <LockedWhile busy={isSaving}>
          <List value={marked} onChange={setPicked} />
        </LockedWhile>
      </CommonBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ button: { width: "100%" } });

import { yupResolver } from "@hookform/resolvers/yup";
import { type RefObject, useState } from "react";
import { FormProvider } from "react-hook-form";
import { View } from "react-native";
import * as yup from "yup";
import { usePress } from "@/core/press";
import { ASSET_PREFIX } from "@/core/settings";
import "@/core/validation";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1 } from "@/design/text";
import { Delete } from "@/icons/Delete";
import { Edit } from "@/icons/Edit";
import type { FavoriteItem } from "./api";
import { useDeleteFavoriteItemMutation, useUpdateFavoriteItemMutation } from "./queries";

interface FavoriteActionsSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  /** The favourite to act on. */
  value?: FavoriteItem | null;
}

type Page = "MORE_ACTIONS" | "EDIT_TITLE" | "DELETE_CONFIRM";

const TITLES: Record<Page, string> = {
  MORE_ACTIONS: "موارد بیشتر",
  EDIT_TITLE: "ویرایش عنوان",
  DELETE_CONFIRM: "حذف کردن",
};

const schema = yup.object({ description: yup.string().trim().required().label("عنوان") });
const picture = { uri: `${ASSET_PREFIX}/icons/pages/interactive-card.svg` };

/** Renames or deletes a favourite of any kind. */
export function FavoriteActionsSheet({ ref, value }: FavoriteActionsSheetProps) {
  const styles = useStyles();
  const [page, setPage] = useState<Page>("MORE_ACTIONS");
  const form = useAppForm({
    reValidateMode: "onChange",
    defaultValues: { description: "" },
    resolver: yupResolver(schema),
  });
  const { onePress, nextStep } = usePress();
  const rename = useUpdateFavoriteItemMutation();
  const remove = useDeleteFavoriteItemMutation();
  const isBusy = rename.isPending || remove.isPending;
  const backToMenu = () => setPage("MORE_ACTIONS");
  /** What was sent stays in view until its answer is there. */
  const goBack = () => {
    if (!isBusy) backToMenu();
  };
  const close = () => ref.current?.dismiss();

  const save = async ({ description }: yup.InferType<typeof schema>) => {
    if (!value) return;
    await rename.mutateAsync({ payload: { id: value.id, description } });
    nextStep(close);
  };
  const deleteItem = async () => {
    if (!value) return;
    await remove.mutateAsync({ params: { id: value.id } });
    nextStep(close);
  };

  const saveButton = (
    <PrimaryButton
      style={styles.button}
      isLoading={rename.isPending}
      onPress={() => void onePress(form.handleSubmit(save))}
    >
      ذخیره
    </PrimaryButton>
  );
  const deleteButtons = (
    <>
      <SecondaryButton color="$error" style={[styles.button, styles.cancel]} onPress={goBack}>
        فعلاً نه
      </SecondaryButton>
      <PrimaryButton
        style={[styles.button, styles.delete]}
        isLoading={remove.isPending}
        onPress={() => void onePress(deleteItem)}
      >
        تایید حذف
      </PrimaryButton>
    </>
  );
  const isMenu = page === "MORE_ACTIONS";

  return (
    <PagedBottomSheet
      ref={ref}
      title={TITLES[page]}
      snapPoints={[vs(360)]}
      px={isMenu ? 0 : PAGE_PX}
      onBack={isMenu ? undefined : goBack}
      onClose={backToMenu}
      footerComponent={
        isMenu
          ? undefined
          : (props) => (
              <BottomSheetFooter {...props} style={styles.footer}>
                {page === "EDIT_TITLE" ? saveButton : deleteButtons}
              </BottomSheetFooter>
            )
      }
      containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
    >
      {isMenu ? (
        <BottomSheetMenu
          items={[
            {
              title: "ویرایش عنوان",
              icon: Edit,
              onPress: () => {
                form.reset({ description: value?.description ?? "" });
                setPage("EDIT_TITLE");
              },
            },
            { title: "حذف کردن", icon: ErrorDelete, onPress: () => setPage("DELETE_CONFIRM") },
          ]}
        />
      ) : null}
      {page === "EDIT_TITLE" ? (
        <LockedWhile busy={isBusy}>
          <InputController name="description" label="عنوان" />
        </LockedWhile>
      ) : null}
      {page === "DELETE_CONFIRM" ? (
        <View style={styles.question}>
          <MemoizeImage source={picture} style={styles.picture} />
          <Body1 style={styles.centered}>آیا از حذف علاقه‌مندی اطمینان دارید؟</Body1>
        </View>
      ) : null}
    </PagedBottomSheet>
  );
}

const ErrorDelete = () => <Delete color="$error" />;

const useStyles = createStyles((theme) => ({
  footer: { flexDirection: "row", gap: vs(8) },
  button: { flex: 1 },
  cancel: { borderColor: theme.error },
  delete: { backgroundColor: theme.error },
  question: { alignItems: "center", gap: vs(16) },
  picture: { width: vs(128), height: vs(128) },
  centered: { textAlign: "center" },
}));

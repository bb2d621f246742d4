/*
 * Collects one recipient in a bottom sheet with two pages: the form, and the favorites that can
 * fill its destination. Form values, recipient lookup and search text live in `AddSheet`, above
 * both pages, so switching between them loses nothing. A submit passes through `onePress` and
 * validation to `add`, which awaits `onAdd` before it clears the form and has the sheet dismissed.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { type RefObject, useState } from "react";
import { FormProvider } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { HEADER_HEIGHT, vs } from "@/design/scale";
import type { FavoriteItem } from "@/screens/favorites/api";
import { FavoritesListPanel } from "@/screens/favorites/FavoritesListPanel";
import { useRecipientIdentifierLookup } from "@/screens/smart-transfer/useRecipientIdentifierLookup";
import type { NewRecipient } from "./api";
import { FAVORITES, RecipientFields } from "./RecipientFields";

const amountLabel = "مبلغ پرداخت";
/**
 * `required()` refuses an empty string, while `defined()` accepts one, so the description may stay
 * blank but may not be undefined. The amount is validated as text and becomes a number in `add`.
 */
const schema = yup.object({
  recipientIdentifier: yup.string().required().label("مقصد"),
  amount: yup.string().required(`وارد کردن ${amountLabel} اجباری است.`).minPrice(1_000).label(amountLabel),
  description: yup.string().defined(),
});
const emptyForm = { recipientIdentifier: "", amount: "", description: "" };

interface AddSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  isBusy: boolean;
  /**
   * Has to reject when the recipient was not added: resolving is what clears the form.
   */
  onAdd: (recipient: NewRecipient) => Promise<void>;
}

/** Asks for the next recipient. What was typed stays when the sheet is closed. */
export function AddSheet({ ref, isBusy, onAdd }: AddSheetProps) {
  const [page, setPage] = useState<"form" | "favorites">("form");
  const [search, setSearch] = useState("");
  const form = useAppForm({ defaultValues: emptyForm, resolver: yupResolver(schema) });
  // Keep these kinds in step with `FAVORITES`, or the list offers destinations that this lookup
  // isn't set up for.
  const lookup = useRecipientIdentifierLookup({ allowedTypes: ["card", "sheba"] });
  const { onePress, nextStep } = usePress();
  const isForm = page === "form";
  const backToForm = () => setPage("form");

  const add = async ({ recipientIdentifier: typed, amount, description }: yup.InferType<typeof schema>) => {
    // What was typed before the configuration arrived still lacks its normal form.
    const recipientIdentifier = lookup.normalizeRecipientText(typed) ?? typed;
    // The text "250000" goes out as the number 250000. A rejection here skips the lines below, so
    // the typed values remain for another attempt.
    await onAdd({ recipientIdentifier, amount: Number(amount), description });
    form.reset(emptyForm);
    // The lookup keeps its recipient info outside the form, so `form.reset` doesn't reach it.
    lookup.clearRecipientInfo();
    nextStep(() => ref.current?.dismiss());
  };
  const submit = () => void onePress(form.handleSubmit(add));
  // A favorite without a value changes no field but still leads back to the form.
  const choose = ({ value, bankInfo }: FavoriteItem) => {
    if (value) {
      // Validating at once replaces an error left from an earlier attempt.
      form.setValue("recipientIdentifier", value, { shouldDirty: true, shouldValidate: true });
      lookup.applyBankInfo(value, bankInfo);
    }
    backToForm();
  };

  // The inputs find the form through context, so `FormProvider` has to enclose the sheet's
  // content. Closing returns to the form page, so the sheet doesn't reopen on the favorites.
  return (
    <PagedBottomSheet
      ref={ref}
      title={isForm ? "افزودن مقصد انتقال" : "علاقه‌مندی‌ها"}
      snapPoints={[vs(8) + HEADER_HEIGHT + vs(412), "100%"]}
      enableContentPanningGesture={isForm}
      disabledView={!isForm}
      onBack={isForm ? undefined : backToForm}
      onHardwareBack={isForm ? undefined : backToForm}
      onClose={backToForm}
      containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
      footerComponent={
        isForm
          ? (props) => (
              <BottomSheetFooter {...props}>
                <PrimaryButton isLoading={isBusy} onPress={submit} style={styles.submit}>
                  {t("common:buttons.submit")}
                </PrimaryButton>
              </BottomSheetFooter>
            )
          : undefined
      }
    >
      {isForm ? (
        <LockedWhile busy={isBusy} style={styles.fields}>
          <RecipientFields lookup={lookup} onOpenFavorites={() => setPage("favorites")} onSubmit={submit} />
        </LockedWhile>
      ) : (
        ({ header }) => (
          <View style={styles.favorites}>
            {header}
            <FavoritesListPanel types={FAVORITES} search={search} onSearchChange={setSearch} onSelect={choose} />
          </View>
        )
      )}
    </PagedBottomSheet>
  );
}

const styles = StyleSheet.create({
  submit: { width: "100%" },
  fields: { gap: vs(12) },
  favorites: { flex: 1 },
});

/*
 * Lays out the three inputs of the form in `AddSheet`. Amount and description are tied to it by
 * `name`, so these names have to match the keys of its schema, and the component has to be
 * rendered inside its `FormProvider`.
 */
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { InputController } from "@/design/controls/Input";
import { IFavoriteType } from "@/screens/favorites/api";
import { DestinationField } from "@/screens/smart-transfer/banking/DestinationField";
import type { useRecipientIdentifierLookup } from "@/screens/smart-transfer/useRecipientIdentifierLookup";

/**
 * Shared with the favorites page of `AddSheet`, so the field and the list deal in the same kinds.
 */
export const FAVORITES = [IFavoriteType.CARD, IFavoriteType.IBAN];

interface RecipientFieldsProps {
  lookup: ReturnType<typeof useRecipientIdentifierLookup>;
  onOpenFavorites: () => void;
  /**
   * Called from the keyboard on the last field; `AddSheet` passes the handler that its button uses
   * too.
   */
  onSubmit: () => void;
}

/** To whom, how much, and the customer's own words. */
export function RecipientFields({ lookup, onOpenFavorites, onSubmit }: RecipientFieldsProps) {
  return (
    <>
      <DestinationField
        lookup={lookup}
        label="مقصد"
        placeholder="کارت یا شماره شبا را وارد کنید"
        types={FAVORITES}
        onOpenFavorites={onOpenFavorites}
        returnKeyType="next"
      />
      <CurrencyInputController
        name="amount"
        label="مبلغ پرداخت"
        placeholder="مبلغ مورد نظر خود را وارد کنید."
        returnKeyType="next"
        sentAsNumber
      />
      <InputController
        name="description"
        label="توضیحات "
        placeholder=" توضیحات را وارد کنید"
        returnKeyType="done"
        onSubmitEditing={onSubmit}
      />
    </>
  );
}

import { StyleSheet, View } from "react-native";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { InputController } from "@/design/controls/Input";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { IFavoriteType } from "@/screens/favorites/api";
import { FavoriteInput } from "@/screens/favorites/FavoriteInput";
import { RecipientText } from "@/screens/smart-transfer/banking/RecipientText";
import type { useRecipientIdentifierLookup } from "@/screens/smart-transfer/useRecipientIdentifierLookup";

export const FAVORITES = [IFavoriteType.CARD, IFavoriteType.IBAN];

interface RecipientFieldsProps {
  lookup: ReturnType<typeof useRecipientIdentifierLookup>;
  onOpenFavorites: () => void;
  onSubmit: () => void;
}

/** To whom, how much, and the customer's own words. */
export function RecipientFields({ lookup, onOpenFavorites, onSubmit }: RecipientFieldsProps) {
  const logo = lookup.bankInfo?.bankIconUrl;
  return (
    <>
      <View>
        <FavoriteInput
          name="recipientIdentifier"
          label="مقصد"
          placeholder="کارت یا شماره شبا را وارد کنید"
          types={FAVORITES}
          onOpenFavorites={onOpenFavorites}
          startIcon={logo ? <MemoizeImage source={{ uri: logo }} style={styles.logo} /> : null}
          enableLtr
          onlyNumbers
          inputMode="numeric"
          autoComplete="off"
          returnKeyType="next"
          maxLength={26}
          normalizeText={lookup.normalizeRecipientText}
          onChangeText={lookup.onChangeRecipientIdentifier}
        />
        <RecipientText isLookingUp={lookup.isLookingUp}>{lookup.bankHelperText}</RecipientText>
      </View>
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

const styles = StyleSheet.create({ logo: { width: vs(24), height: vs(24) } });

import { useFormContext, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { ApiResponse } from "@/core/api/client";
import { usePress } from "@/core/press";
import { IconButton, SecondaryButton } from "@/design/controls/Button";
import { InputController } from "@/design/controls/Input";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { IR } from "@/icons/IR";
import type { IdentifierInquiryResult } from "@/screens/info/api";
import { useInquireAccountMutation, useInquireCardMutation, useInquireIbanMutation } from "@/screens/info/queries";
import { type FavoriteForm, MAX_DESCRIPTION_LENGTH } from "./form";

interface InquiryFormProps {
  label: string;
  maxLength: number;
  /** From so many digits on the bank can be asked. */
  minLength?: number;
  isIban?: boolean;
  isLoading: boolean;
  onInquiry: (number: string) => Promise<ApiResponse<IdentifierInquiryResult | null | undefined>>;
}

/** A number whose owner the customer has to see before it is saved. */
function InquiryForm({ label, maxLength, minLength = maxLength, isIban, isLoading, onInquiry }: InquiryFormProps) {
  const { getValues, setValue, setError, clearErrors } = useFormContext<FavoriteForm>();
  const [number, inquiry] = useWatch<FavoriteForm, ["value", "inquiry"]>({ name: ["value", "inquiry"] });
  const { onePress } = usePress();

  const ask = async () => {
    const asked = getValues("value");
    const { owners = [], bankInfo } = (await onInquiry(asked)).data.data ?? {};
    // An answer that comes late says nothing about the number that stands here now.
    if (getValues("value") !== asked) return;
    if (!owners[0]) return setError("value", { message: "صاحب این شماره پیدا نشد." }, { shouldFocus: true });
    setValue("inquiry", { number: asked, owners, bankInfo });
    clearErrors("value");
  };
  return (
    <>
      <InputController
        name="description"
        label="نام"
        placeholder="نام را وارد کنید"
        maxLength={MAX_DESCRIPTION_LENGTH}
      />
      <View style={styles.row}>
        <InputController
          name="value"
          label={label}
          placeholder={`${label} را وارد کنید`}
          onlyNumbers
          maxLength={maxLength}
          inputMode="numeric"
          enableLtr
          flex={1}
          {...(isIban ? ibanLook : null)}
        />
        <SecondaryButton
          disabled={number.length < minLength}
          isLoading={isLoading}
          onPress={() => void onePress(ask)}
          style={styles.ask}
        >
          استعلام
        </SecondaryButton>
      </View>
      {inquiry?.number === number && inquiry.owners ? (
        <View style={styles.owner}>
          <MemoizeImage source={{ uri: inquiry.bankInfo?.bankIconUrl }} style={styles.bank} />
          <Body2>{[inquiry.bankInfo?.persianName, inquiry.owners[0]].filter(Boolean).join(" - ")}</Body2>
        </View>
      ) : null}
    </>
  );
}

export function Account() {
  const { mutateAsync, isPending } = useInquireAccountMutation();
  return (
    <InquiryForm
      label="شماره حساب"
      minLength={2}
      maxLength={14}
      isLoading={isPending}
      onInquiry={(account) => mutateAsync({ account })}
    />
  );
}

export function Card() {
  const { mutateAsync, isPending } = useInquireCardMutation();
  return (
    <InquiryForm label="شماره کارت" maxLength={16} isLoading={isPending} onInquiry={(pan) => mutateAsync({ pan })} />
  );
}

export function Sheba() {
  const { mutateAsync, isPending } = useInquireIbanMutation();
  return (
    <InquiryForm
      label="شماره شبا"
      maxLength={24}
      isIban
      isLoading={isPending}
      onInquiry={(digits) => mutateAsync({ iban: `IR${digits}` })}
    />
  );
}

/** All its digits have to fit in. */
const ibanLook = {
  disableClearable: true,
  style: { fontSize: vs(14) },
  endIcon: (
    <IconButton>
      <IR />
    </IconButton>
  ),
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: vs(8) },
  // As far down as the label is tall.
  ask: { width: "25%", marginTop: vs(28) },
  owner: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: vs(8) },
  bank: { width: vs(24), height: vs(24) },
});

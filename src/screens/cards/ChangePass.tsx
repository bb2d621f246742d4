import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { FormProvider } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { toFaNum } from "@/core/format/numbers";
import { replaceAll, useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useGetConfigsQuery } from "@/core/remote-config";
import { useSendOnce } from "@/core/send-once";
import { sendAlong } from "@/core/sent-along";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { type InputProps, PasswordInputController } from "@/design/controls/Input";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ChipButton } from "@/design/frames/ChipButton";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { changeFirstPassword, changeSecondPassword } from "./api";
import { type Pin, pins, toPin } from "./pins";
import { useSendOtpForCardOperationMutation } from "./queries";

function textsOf(changed: Pin, current: Pin) {
  const { ordinal, min } = pins[changed];
  const { ordinal: currentOrdinal } = pins[current];
  return {
    intro: `برای تغییر رمز ${ordinal} کارت، لطفاً رمز ${currentOrdinal} فعلی کارت را در کادر زیر وارد کنید، سپس رمز جدید را وارد و تایید کنید.`,
    forgotten: `رمز ${ordinal} کارت خود را فراموش کرده‌ام`,
    currentLabel: `رمز ${currentOrdinal} کارت`,
    currentPlaceholder: `رمز ${currentOrdinal} فعلی کارت خود را وارد کنید`,
    newLabel: `رمز ${ordinal} جدید کارت`,
    newPlaceholder: `رمز ${ordinal} جدید مورد نظر خود را وارد کنید`,
    newHint: `رمز ${ordinal} کارت باید حداقل ${toFaNum(min)} کاراکتر باشد.`,
    repeatLabel: `تکرار رمز ${ordinal} جدید کارت`,
    repeatPlaceholder: `رمز ${ordinal} جدید مورد نظر خود را دوباره وارد کنید`,
    submit: `تغییر رمز ${ordinal}`,
    done: `رمز ${ordinal} کارت شما تغییر کرد.`,
    // A wrong try too many, and the bank blocks the card.
    lost: `ممکن است رمز ${ordinal} کارت شما تغییر کرده باشد. اگر مطمئن نیستید کدام رمز معتبر است، آن را حدس نزنید و با گزینه «رمز ${ordinal} کارت خود را فراموش کرده‌ام» رمز جدید بگیرید.`,
  };
}

const schemaOf = ({ min, max }: (typeof pins)[Pin], texts: ReturnType<typeof textsOf>) =>
  yup.object({
    currentPassword: yup.string().required().label(texts.currentLabel),
    newPassword: yup.string().required().min(min).max(max),
    confirmNewPassword: yup
      .string()
      .required()
      .oneOf([yup.ref("newPassword")], "رمز جدید و تکرار آن باید یکسان باشند")
      .label(texts.repeatLabel),
  });

/** Changes one of the card's PINs. */
export function ChangePass() {
  const pin = toPin(useParams().passwordType);
  return (
    <>
      <Stack.Screen options={{ headerTitle: `تغییر رمز ${pins[pin].ordinal} کارت` }} />
      <OnceLoaded query={useGetConfigsQuery()}>
        {({ common }) => (
          // The bank decides which PIN proves who is asking, whichever is being changed.
          <PinForm pin={pin} current={common?.ui?.changePassCard?.currentPassword === "SECOND" ? "second" : "first"} />
        )}
      </OnceLoaded>
    </>
  );
}

function PinForm({ pin, current }: { pin: Pin; current: Pin }) {
  const texts = textsOf(pin, current);

  const form = useAppForm({
    mode: "onChange",
    reValidateMode: "onChange",
    defaultValues: { currentPassword: "", newPassword: "", confirmNewPassword: "" },
    resolver: yupResolver(schemaOf(pins[pin], texts)),
  });
  const { sendOnce, isSending } = useSendOnce(pin === "first" ? changeFirstPassword : changeSecondPassword, {
    done: () => replaceAll({ pathname: "/cards/receipt", params: { receiptType: sendAlong(`changePass-${pin}`) } }),
    doneText: texts.done,
    movesNoMoney: true,
    forget: () => form.reset(),
    advice: texts.lost,
  });
  const code = useSendOtpForCardOperationMutation();
  const isBusy = isSending || code.isPending;
  const { onePress, nextStep } = usePress();

  const submit = form.handleSubmit(({ currentPassword, newPassword }) =>
    sendOnce({ payload: { currentPassword, newPassword } }),
  );
  const askForCode = async () => {
    await code.mutateAsync();
    nextStep({ pathname: "/cards/verification", params: { verificationType: pin } });
  };

  return (
    <FormProvider {...form}>
      <ScrollableYStack>
        <LockedWhile busy={isBusy} style={styles.page}>
          <Body2>{texts.intro}</Body2>
          <PinField
            name="currentPassword"
            label={texts.currentLabel}
            placeholder={texts.currentPlaceholder}
            maxLength={pins[current].max}
          />
          <ChipButton
            isLoading={code.isPending}
            disabled={isBusy}
            onPress={() => void onePress(askForCode)}
            style={styles.forgotten}
          >
            {texts.forgotten}
          </ChipButton>
          <PinField
            name="newPassword"
            label={texts.newLabel}
            placeholder={texts.newPlaceholder}
            helperText={texts.newHint}
            maxLength={pins[pin].max}
            onChange={({ target }) => {
              if (!target.value) form.resetField("confirmNewPassword");
              // What was said about the two being unlike may no longer be true.
              else form.clearErrors("confirmNewPassword");
            }}
          />
          <PinField
            name="confirmNewPassword"
            label={texts.repeatLabel}
            placeholder={texts.repeatPlaceholder}
            maxLength={pins[pin].max}
          />
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton isLoading={isSending} disabled={isBusy} onPress={() => void onePress(submit)}>
          {texts.submit}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

/** By any other `autoComplete`, browsers offer to keep the PIN as this site's password. */
const PinField = (props: Omit<InputProps, "ref"> & { name: string }) => (
  <PasswordInputController keyboardType="number-pad" autoComplete="cc-csc" onlyNumbers {...props} />
);

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingHorizontal: PAGE_PX },
  forgotten: { alignSelf: "flex-end" },
});

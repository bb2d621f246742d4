import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import { useSendOnce } from "@/core/send-once";
import { PrimaryGradientButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { FormInput } from "@/design/controls/FormInput";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { vs } from "@/design/scale";
import { Caption } from "@/design/text";
import { sendReferralSMS } from "./api";
import { completeMobileNumber, MOBILE_NUMBER_LENGTH } from "./mobile-number";

/** Has the bank text an invitation to a friend. */
export function InviteByPhone({ isLoading }: { isLoading: boolean }) {
  const form = useAppForm({ defaultValues: { phoneNumber: "" } });
  const phoneNumber = useWatch({ control: form.control, name: "phoneNumber" });
  const { sendOnce, isSending } = useSendOnce(sendReferralSMS, {
    doneText: "دعوت‌نامه ارسال شد.",
    movesNoMoney: true,
    forget: () => form.reset(),
    advice: "ممکن است دعوت‌نامه ارسال شده باشد. پیش از ارسال دوباره آن، از دوستتان بپرسید.",
  });

  return (
    <FormProvider {...form}>
      <LockedWhile busy={isSending} style={styles.block}>
        <FormInput
          name="phoneNumber"
          label="دعوت با شماره"
          placeholder="شماره همراه مورد نظر را وارد کنید"
          isLoading={isLoading}
          onlyNumbers
          inputMode="numeric"
          formatter={completeMobileNumber}
          maxLength={MOBILE_NUMBER_LENGTH}
          endIcon={
            <PrimaryGradientButton
              height={vs(36)}
              disabled={phoneNumber.length !== MOBILE_NUMBER_LENGTH}
              isLoading={isSending}
              onPress={() => void sendOnce({ payload: { phoneNumber } })}
            >
              ارسال
            </PrimaryGradientButton>
          }
        />
        <Caption color="$secondary500" style={styles.hint}>
          {/* A blank keeps the line's height. */}
          {isLoading ? " " : "با وارد کردن شماره تلفن همراه دوستانتان برای آن‌ها دعوتنامه ارسال کنید"}
        </Caption>
      </LockedWhile>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  block: { gap: vs(4) },
  hint: { textAlign: "center" },
});

/*
 * Tries out the one-time-code forms and fields without a server. Both `VerifyCodeForm`s share
 * `send`, `wait` and `footer`: a submitted code waits a moment and then joins `sent`, which is
 * printed between them. The separate fields have a form of their own.
 */
import { useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { View } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { DynamicPasswordInput } from "@/design/controls/one-time-code/DynamicPasswordInput";
import { OTPInput } from "@/design/controls/one-time-code/OTPInput";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Body, Body2 } from "@/design/text";

/**
 * Stands in for a request of a second and a half; it doesn't reject, so just the successful path
 * is played.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 1500));

export default function CodesGallery() {
  const [sent, setSent] = useState<string[]>([]);
  // The error is there from the start, so the failing look needs no submit.
  const form = useForm({
    defaultValues: { wrong: "123456", disabled: "12", password: "" },
    errors: { wrong: { type: "server", message: "کد وارد شده صحیح نیست." } },
  });
  const send = async ({ code }: { code: string }) => {
    await wait();
    // Adds to the latest list, as another code may have arrived during the wait.
    setSent((codes) => [...codes, code]);
  };
  // The form passes in its own `submit`, so one footer can serve both forms.
  const footer = (submit: () => void) => (
    <ScreenFooter>
      <PrimaryButton onPress={submit}>ادامه</PrimaryButton>
    </ScreenFooter>
  );
  // The first form keeps its default code length; the second accepts 4 to 16 characters.
  return (
    <>
      <View style={{ height: 360 }}>
        <VerifyCodeForm canGoBack onSubmit={send} onPressSendAgain={wait} footerComponent={footer}>
          <Body>کد تایید ارسال شده را وارد کنید.</Body>
        </VerifyCodeForm>
      </View>
      <Body2>فرستاده شد: {sent.join("، ")}</Body2>
      <FormProvider {...form}>
        <OTPInput name="wrong" label="کد نادرست" disabled={false} />
        <OTPInput name="disabled" label="غیرفعال" disabled />
        <DynamicPasswordInput name="password" label="رمز پویا" onSubmit={wait} />
      </FormProvider>
      <View style={{ height: 260 }}>
        <VerifyCodeForm
          minCodeLength={4}
          maxCodeLength={16}
          onSubmit={send}
          onPressSendAgain={wait}
          footerComponent={footer}
        />
      </View>
    </>
  );
}

import { isAxiosError } from "axios";
import { router } from "expo-router";
import { useEffect, useEffectEvent, useState, type ReactNode } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { View } from "react-native";
import { DEFAULT_API_ERROR, getErrorDetail, isUnknownEnd } from "@/core/api/client";
import { formatCountDownTimer } from "@/core/format/dates";
import { OTP_CODE_LENGTH } from "@/core/platform";
import { usePress } from "@/core/press";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ChipButton } from "@/design/frames/ChipButton";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body3 } from "@/design/text";
import { AutoFillOTP } from "./AutoFillOTP";
import { readCode, toCodeText } from "./code";
import { useCodeRequest } from "./code-request";
import { OTPInput } from "./OTPInput";

export interface VerifyCodeFormProps {
  /** Its failure shows under the code, with `toldByToast` only in the toast. */
  onSubmit: (values: { code: string }) => Promise<unknown>;
  toldByToast?: boolean;
  onPressSendAgain: () => Promise<unknown>;
  sendAgainIsLoading?: boolean;
  codeLength?: number;
  /** Two different lengths give a plain field instead of boxes. */
  minCodeLength?: number;
  maxCodeLength?: number;
  /** A whole code is sent at once. */
  defaultValue?: string;
  /** While the code is being checked. */
  disabled?: boolean;
  canGoBack?: boolean;
  /** Stands above the code. */
  children?: ReactNode;
  /** Draws a footer of the caller's own; its button submits the form by `submit`. */
  footerComponent?: (submit: () => void) => ReactNode;
}

export function VerifyCodeForm({
  onSubmit,
  toldByToast = false,
  onPressSendAgain,
  sendAgainIsLoading = false,
  codeLength = OTP_CODE_LENGTH,
  minCodeLength = codeLength,
  maxCodeLength = codeLength,
  defaultValue = "",
  disabled = false,
  canGoBack = false,
  children,
  footerComponent,
}: VerifyCodeFormProps) {
  const hasBoxes = minCodeLength === maxCodeLength;
  const form = useAppForm<{ code: string | string[] }>({ defaultValues: { code: defaultValue } });
  const [resends, setResends] = useState(0);
  const [lostAnswers, setLostAnswers] = useState(0);
  const { onePress } = usePress();

  const findProblem = (code: string) => {
    if (!code) return "وارد کردن کد اجباری است.";
    if (code.length >= minCodeLength && code.length <= maxCodeLength) return undefined;
    return hasBoxes
      ? `کد باید ${maxCodeLength} کاراکتر باشد.`
      : `کد باید بین ${minCodeLength} تا ${maxCodeLength} کاراکتر باشد.`;
  };

  const send = async () => {
    const code = toCodeText(form.getValues("code"));
    const problem = findProblem(code);
    if (problem) return form.setError("code", { message: problem }, { shouldFocus: true });
    try {
      await onSubmit({ code });
    } catch (error) {
      if (isUnknownEnd(error)) setLostAnswers((count) => count + 1);
      if (isAxiosError(error) && !toldByToast)
        form.setError("code", { message: getErrorDetail(error) ?? DEFAULT_API_ERROR });
    }
  };
  // The last digit, the button, the return key and a message may all submit the same code: it goes out once.
  const submit = () => void onePress(form.handleSubmit(send));

  const code = toCodeText(useWatch({ control: form.control, name: "code" }));
  const submitFilledBoxes = useEffectEvent(() => {
    if (hasBoxes && code.length === maxCodeLength) submit();
  });
  useEffect(() => submitFilledBoxes(), [code]);

  const fill = (received: string) => {
    form.setValue("code", received, { shouldValidate: true });
    if (!findProblem(received)) submit();
  };

  return (
    <FormProvider {...form}>
      <View style={{ flex: 1, justifyContent: "space-between", gap: vs(16) }}>
        <ScrollableYStack style={{ gap: vs(16), paddingHorizontal: PAGE_PX }}>
          {children}
          {hasBoxes ? (
            <OTPInput
              name="code"
              length={maxCodeLength}
              disabled={disabled}
              focusTrigger={resends}
              onSubmitEditing={submit}
            />
          ) : (
            <>
              <AutoFillOTP onChange={fill} />
              <InputController
                name="code"
                accessibilityLabel="کد"
                disabled={disabled}
                maxLength={maxCodeLength}
                onlyNumbers
                normalizeText={(text) => readCode(text) || null}
                inputMode="numeric"
                autoComplete="one-time-code"
                autoCorrect={false}
                autoCapitalize="none"
                helperText=" "
                onSubmitEditing={submit}
              />
            </>
          )}
          <ResendRow
            // The code may be spent then, so that the customer needn't wait for another.
            key={lostAnswers}
            sentAlready={lostAnswers === 0}
            canGoBack={canGoBack}
            isLoading={sendAgainIsLoading}
            onPressSendAgain={async () => {
              await onPressSendAgain();
              setResends((count) => count + 1);
            }}
          />
        </ScrollableYStack>
        {footerComponent ? (
          footerComponent(submit)
        ) : (
          <ScreenFooter>
            <PrimaryButton isLoading={disabled} onPress={submit}>
              تایید
            </PrimaryButton>
          </ScreenFooter>
        )}
      </View>
    </FormProvider>
  );
}

interface ResendRowProps {
  sentAlready: boolean;
  canGoBack: boolean;
  isLoading: boolean;
  onPressSendAgain: () => Promise<unknown>;
}

function ResendRow({ sentAlready, canGoBack, isLoading, onPressSendAgain }: ResendRowProps) {
  const { timeLeft, request } = useCodeRequest(onPressSendAgain, { sentAlready });
  return (
    <View style={{ flexDirection: "row", alignItems: "center", gap: vs(16), paddingVertical: vs(8) }}>
      <View style={{ flex: 1 }}>
        {canGoBack ? <ChipButton onPress={() => router.back()}>تغییر شماره همراه</ChipButton> : null}
      </View>
      <View style={{ flex: 1 }}>
        {timeLeft > 0 ? (
          <View style={{ flexDirection: "row", justifyContent: "center", gap: vs(4) }}>
            <Body3 color="$textColorLight">ارسال مجدد کد تا</Body3>
            <Body3>{formatCountDownTimer(timeLeft)}</Body3>
          </View>
        ) : (
          <ChipButton isLoading={isLoading} onPress={request}>
            ارسال مجدد کد
          </ChipButton>
        )}
      </View>
    </View>
  );
}

import { yupResolver } from "@hookform/resolvers/yup";
import { type ReactNode, useEffect } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";
import { PasswordInputController } from "@/design/controls/Input";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import { Body4 } from "@/design/text";
import { Check2 } from "@/icons/Check2";
import {
  minLengthChecker,
  PASSWORD_MESSAGES,
  PASSWORD_MIN_LENGTH,
  PASSWORD_REGEX,
  type PasswordChecker,
  specialCharChecker,
  uppercaseAndLowercaseChecker,
} from "./rules";

const schema = yup.object({
  password: yup
    .string()
    .required()
    .min(PASSWORD_MIN_LENGTH, PASSWORD_MESSAGES.minLength(PASSWORD_MIN_LENGTH))
    .matches(PASSWORD_REGEX.lowercase, PASSWORD_MESSAGES.lowercase())
    .matches(PASSWORD_REGEX.uppercase, PASSWORD_MESSAGES.uppercase())
    .matches(PASSWORD_REGEX.specialChar, PASSWORD_MESSAGES.specialChar())
    .label("کلمه عبور"),
  passwordConfirmation: yup
    .string()
    .test(
      "same",
      "کلمه عبور و تکرار آن باید یکسان باشند",
      (text, { parent }) => text === undefined || text === parent.password,
    )
    .required()
    .label("تکرار کلمه عبور"),
  fingerprint: yup.boolean(),
});
export type PasswordFormValues = yup.InferType<typeof schema>;

interface PasswordFormProps {
  onSubmit: (values: PasswordFormValues) => unknown;
  isBusy: boolean;
  /** Comes first in what scrolls. */
  header: ReactNode;
  /** Draws the footer; its button submits the form by `submit`. */
  children: (submit: () => void) => ReactNode;
}

/** A new password, typed twice, with its rules ticked off while it grows. */
export function PasswordForm({ onSubmit, isBusy, header, children }: PasswordFormProps) {
  const form = useAppForm<PasswordFormValues>({
    mode: "onChange",
    reValidateMode: "onChange",
    defaultValues: { password: "", passwordConfirmation: "" },
    resolver: yupResolver(schema),
  });
  const { control, setValue, clearErrors } = form;
  const password = useWatch({ control, name: "password" });
  const submit = () => void form.handleSubmit(onSubmit)();

  useEffect(() => {
    if (password || form.getValues("passwordConfirmation") === "") return;
    setValue("passwordConfirmation", undefined as unknown as string);
    clearErrors("passwordConfirmation");
  }, [password, form, setValue, clearErrors]);

  return (
    <FormProvider {...form}>
      <View role="form" style={styles.form}>
        <ScrollableYStack style={styles.column}>
          {header}
          <LockedWhile busy={isBusy} style={styles.fields}>
            <View style={styles.password}>
              <PasswordInputController
                name="password"
                label="کلمه عبور"
                placeholder="رمز عبور دلخواه خود را وارد کنید"
                helperText=""
                autoComplete="new-password"
                returnKeyType="next"
                blurOnSubmit={false}
                onSubmitEditing={submit}
              />
              <PasswordStatus value={password} checker={hasLength} />
              <PasswordStatus value={password} checker={uppercaseAndLowercaseChecker} />
              <PasswordStatus value={password} checker={specialCharChecker} />
            </View>
            <PasswordInputController
              name="passwordConfirmation"
              label="تکرار کلمه عبور"
              placeholder="رمز عبور دلخواه خود را دوباره وارد کنید"
              autoComplete="new-password"
              blurOnSubmit={false}
              onSubmitEditing={submit}
            />
          </LockedWhile>
        </ScrollableYStack>
        {children(submit)}
      </View>
    </FormProvider>
  );
}

const hasLength = minLengthChecker(PASSWORD_MIN_LENGTH);

export function PasswordStatus({ value, checker }: { value: string | undefined; checker: PasswordChecker }) {
  const { successNormal } = useTheme();
  const [isPassed, message] = checker(value);
  return (
    <View accessible style={styles.rule}>
      {/* A phone's drawing can carry no name. */}
      <View role="img" aria-label={isPassed ? "رعایت شده" : "رعایت نشده"}>
        <Check2 color={isPassed ? successNormal : undefined} />
      </View>
      <Body4 disabled={!isPassed} color={isPassed ? undefined : "$textColorLight"}>
        {message}
      </Body4>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, justifyContent: "space-between" },
  column: { paddingHorizontal: PAGE_PX, paddingVertical: vs(16), gap: vs(16) },
  fields: { gap: vs(16) },
  password: { gap: vs(4) },
  rule: { flexDirection: "row", alignItems: "center", gap: vs(4) },
});

import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { FormProvider, useFormState, type FieldValues, type UseFormReturn } from "react-hook-form";
import { StyleSheet } from "react-native";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import { TRANSACTION_DESCRIPTION_MAX_LENGTH } from "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { InputController } from "@/design/controls/Input";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { SaveAsFavoriteSwitch } from "./SaveAsFavoriteSwitch";

interface TransferFormProps<Values extends FieldValues, Valid> {
  form: UseFormReturn<Values, unknown, Valid>;
  onSubmit: (values: Valid) => Promise<unknown>;
  isLoading?: boolean;
  /** Stands above the button. */
  footer?: ReactNode;
  /** What the method asks for; the description and the favourite follow. */
  children?: ReactNode;
}

/** What the details of every kind of transfer have in common. */
export function TransferForm<Values extends FieldValues, Valid>({
  form,
  onSubmit,
  isLoading = false,
  footer,
  children,
}: TransferFormProps<Values, Valid>) {
  const { isValid } = useFormState({ control: form.control });
  const { onePress } = usePress();
  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "انتقال هوشمند" }} />
      <ScrollableYStack>
        <LockedWhile busy={isLoading} style={styles.fields}>
          {children}
          <InputController
            name="description"
            label="شرح تراکنش"
            placeholder="اختیاری"
            maxLength={TRANSACTION_DESCRIPTION_MAX_LENGTH}
          />
          <SaveAsFavoriteSwitch />
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        {footer}
        <PrimaryButton
          disabled={!isValid}
          isLoading={isLoading}
          onPress={() => void onePress(form.handleSubmit(onSubmit))}
        >
          {t("common:buttons.submitAndContinue")}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  fields: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  footer: { gap: vs(16) },
});

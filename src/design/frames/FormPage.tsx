import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { type FieldValues, FormProvider, type UseFormReturn } from "react-hook-form";
import { StyleSheet } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { PAGE_PX, vs } from "@/design/scale";
import { LockedWhile } from "./LockedWhile";
import { ScrollableYStack } from "./ScrollableYStack";

interface FormPageProps<Values extends FieldValues, Context, Sent> {
  form: UseFormReturn<Values, Context, Sent>;
  title: string;
  /** What was sent stays in the fields until its answer is there. */
  isSending: boolean;
  /** The press still waits for something that it must know first. */
  isAsking?: boolean;
  submitText: string;
  onSubmit: () => void;
  /** Stands above the button. */
  notice?: ReactNode;
  children: ReactNode;
}

/** A page with one form, and at its foot the button that sends it. */
export function FormPage<Values extends FieldValues, Context, Sent>({
  form,
  title,
  isSending,
  isAsking = false,
  submitText,
  onSubmit,
  notice,
  children,
}: FormPageProps<Values, Context, Sent>) {
  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: title }} />
      <ScrollableYStack>
        <LockedWhile busy={isSending} style={styles.fields}>
          {children}
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter style={styles.foot}>
        {notice}
        <PrimaryButton isLoading={isSending || isAsking} onPress={onSubmit}>
          {submitText}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  fields: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  foot: { gap: vs(16) },
});

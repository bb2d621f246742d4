/*
 * Puts one form store, without default values, above the registration section, for whatever
 * SectionLayout renders to share.
 */
import { FormProvider } from "react-hook-form";
import { useAppForm } from "@/design/controls/form";
import { SectionLayout } from "@/shell/SectionLayout";
import type { RegistrationFormValues } from "./form";

export function RegistrationLayout() {
  return (
    <FormProvider {...useAppForm<RegistrationFormValues>()}>
      <SectionLayout />
    </FormProvider>
  );
}

/*
 * Puts one form store above the login section, starting on the username tab, for whatever
 * SectionLayout renders to share.
 */
import { FormProvider } from "react-hook-form";
import { useAppForm } from "@/design/controls/form";
import { SectionLayout } from "@/shell/SectionLayout";
import type { LoginFormValues } from "./form";

export function LoginLayout() {
  return (
    <FormProvider {...useAppForm<LoginFormValues>({ defaultValues: { tab: "username" } })}>
      <SectionLayout />
    </FormProvider>
  );
}

import { FormProvider } from "react-hook-form";
import { useAppForm } from "@/design/controls/form";
import { AuthStack } from "@/screens/auth/AuthStack";
import type { RegistrationFormValues } from "./form";

export function RegistrationLayout() {
  return (
    <FormProvider {...useAppForm<RegistrationFormValues>()}>
      <AuthStack />
    </FormProvider>
  );
}

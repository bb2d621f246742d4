import { FormProvider } from "react-hook-form";
import { useAppForm } from "@/design/controls/form";
import { AuthStack } from "@/screens/auth/AuthStack";
import type { LoginFormValues } from "./form";

export function LoginLayout() {
  return (
    <FormProvider {...useAppForm<LoginFormValues>({ defaultValues: { tab: "username" } })}>
      <AuthStack />
    </FormProvider>
  );
}

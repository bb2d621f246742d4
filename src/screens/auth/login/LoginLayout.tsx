import { Stack } from "expo-router";
import { FormProvider } from "react-hook-form";
import { useAppForm } from "@/design/controls/form";
import { StackHeader } from "@/design/frames/Header";
import { useTheme } from "@/design/styles";
import type { LoginFormValues } from "./form";

export function LoginLayout() {
  const { background } = useTheme();
  const form = useAppForm<LoginFormValues>({ defaultValues: { tab: "username" } });
  return (
    <FormProvider {...form}>
      <Stack
        screenOptions={{
          header: (props) => <StackHeader {...props} />,
          contentStyle: { backgroundColor: background },
        }}
      />
    </FormProvider>
  );
}

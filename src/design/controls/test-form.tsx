import { render, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { FormProvider, type DefaultValues, type FieldValues } from "react-hook-form";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { useAppForm } from "./form";

const metrics = { frame: { x: 0, y: 0, width: 393, height: 852 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

/** Draws fields in a form of their own, for tests, and returns that form. */
export async function renderInForm<Values extends FieldValues>(
  defaultValues: DefaultValues<Values>,
  fields: ReactNode,
) {
  const { result } = await renderHook(() => useAppForm<Values>({ defaultValues }));
  const form = result.current;
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <FormProvider {...form}>{fields}</FormProvider>
    </SafeAreaProvider>,
  );
  return form;
}

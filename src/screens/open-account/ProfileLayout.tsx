import { Redirect, Stack } from "expo-router";
import { useAuthStore } from "@/core/auth-store";
import { StackHeader } from "@/design/frames/Header";
import StatusBar from "@/design/StatusBar";
import { useTheme } from "@/design/styles";
import { keepFailures } from "@/shell/root/ScreenErrorBoundary";

/** The steps of opening an account; nobody without a step is in any of them. */
export function ProfileLayout() {
  const { background } = useTheme();
  const hasStep = useAuthStore((state) => Boolean(state.step));
  if (!hasStep) return <Redirect href="/auth/login" />;
  return (
    <>
      <StatusBar />
      <Stack
        screenLayout={keepFailures}
        screenOptions={{
          header: ({ options, back, ...props }) => (
            <StackHeader
              {...props}
              // What lies below the first step led to it, and would only lead here again.
              options={{ ...options, headerBackVisible: Boolean(back) && options.headerBackVisible !== false }}
              disableBackFallback
            />
          ),
          contentStyle: { backgroundColor: background },
        }}
      />
    </>
  );
}

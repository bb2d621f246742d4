import { Redirect, Stack } from "expo-router";
import { useAuthStore } from "@/core/auth-store";
import { StackHeader } from "@/design/frames/Header";
import StatusBar from "@/design/StatusBar";
import { useTheme } from "@/design/styles";
import { asPage } from "@/shell/root/ScreenErrorBoundary";

/** The steps of opening an account; nobody without a step is in any of them. */
export function ProfileLayout() {
  const { background } = useTheme();
  const hasStep = useAuthStore((state) => Boolean(state.step));
  if (!hasStep) return <Redirect href="/auth/login" />;
  return (
    <>
      <StatusBar />
      <Stack
        screenLayout={asPage}
        screenOptions={{
          header: ({ options, navigation, route }) => {
            // What lies below the first step led to it, and would only lead here again.
            const isFirst = navigation.getState().routes[0]?.key === route.key;
            const headerBackVisible = !isFirst && options.headerBackVisible !== false;
            return (
              <StackHeader navigation={navigation} options={{ ...options, headerBackVisible }} disableBackFallback />
            );
          },
          contentStyle: { backgroundColor: background },
        }}
      />
    </>
  );
}

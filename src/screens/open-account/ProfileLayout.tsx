import { Redirect, Stack } from "expo-router";
import { type ReactNode, useState } from "react";
import { useAuthStore } from "@/core/auth-store";
import { getStepPath, isOpeningAccount } from "@/core/profile-steps";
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
        screenLayout={(screen) => {
          const { name } = screen.route;
          // It asks where somebody stands.
          if (name === "index") return asPage(screen);
          return <Guarded forApplicants={name !== "success"}>{asPage(screen)}</Guarded>;
        }}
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

/**
 * A link leads anybody to a step, which would say what isn't true of an account, and take a new password for it; or it
 * leads an applicant to the greeting of who has just got one, and from there into the app.
 */
function Guarded({ forApplicants, children }: { forApplicants: boolean; children: ReactNode }) {
  // Asked as the page opens: the answer to the last step makes an account while its page still shows.
  const [step] = useState(() => useAuthStore.getState().step);
  return isOpeningAccount(step) === forApplicants ? children : <Redirect href={getStepPath(step)} />;
}

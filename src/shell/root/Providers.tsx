import { focusManager, QueryClientProvider } from "@tanstack/react-query";
import { type ReactNode, Suspense, useEffect } from "react";
import { AppState, type AppStateStatus } from "react-native";
import { useAppStore } from "@/core/app-store";
import { useBackHandler } from "@/core/navigation";
import { usePlaceHost } from "@/core/place";
import { queryClient } from "@/core/query-client";
import { ThemeProvider } from "@/design/styles";
import { lazyPart } from "./lazy-part";

// What is raised before the host is there waits for it.
const Toast = lazyPart(async () => ({ default: (await import("@/design/frames/Toast")).Toast }));

export function Providers({ children }: { children: ReactNode }) {
  const isDark = useAppStore((state) => state.theme.dark);

  useEffect(() => {
    const listener = AppState.addEventListener("change", onAppStateChange);
    return () => listener.remove();
  }, []);

  return (
    <QueryClientProvider client={queryClient}>
      <NavigationHost />
      <ThemeProvider name={isDark ? "dark" : "light"}>
        {children}
        <Suspense>
          <Toast />
        </Suspense>
      </ThemeProvider>
    </QueryClientProvider>
  );
}

function NavigationHost() {
  useBackHandler();
  usePlaceHost();
  return null;
}

function onAppStateChange(state: AppStateStatus) {
  focusManager.setFocused(state === "active");
  // The last fingerprint may have been removed while the app was away.
  if (state === "active") void useAppStore.getState().syncBiometricAvailability();
}

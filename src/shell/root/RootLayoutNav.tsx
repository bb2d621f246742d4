import { Stack } from "expo-router";
import * as SplashScreen from "expo-splash-screen";
import { Suspense, useEffect } from "react";
import { NativeModules } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useAppStore } from "@/core/app-store";
import { useAuthStore } from "@/core/auth-store";
import { SheetProvider } from "@/design/frames/CommonBottomSheet";
import { useTheme } from "@/design/styles";
import { ComingSoonProvider } from "@/shell/coming-soon/ComingSoonProvider";
import { AboveKeyboard } from "./AboveKeyboard";
import { useFontsSettled } from "./fonts";
import { GestureRoot } from "./GestureRoot";
import { lazyPart } from "./lazy-part";
import { RouteErrorBoundary } from "./RouteErrorBoundary";

const AppSheets = lazyPart(() => import("./AppSheets"));
const NotificationManager = lazyPart(() => import("./NotificationManager"));

export function RootLayoutNav() {
  const { background } = useTheme();
  const isSessionLoading = useAuthStore((state) => state.isLoading);
  const areSettingsLoading = useAppStore((state) => state.isLoading);
  const isReady = useFontsSettled() && !isSessionLoading && !areSettingsLoading;

  useEffect(() => {
    if (isReady) requestAnimationFrame(releaseSplash);
  }, [isReady]);

  if (!isReady) return null;
  return (
    <>
      <GestureRoot style={{ flex: 1, backgroundColor: background }}>
        <SheetProvider>
          <SafeAreaView edges={["top", "bottom"]} style={{ flex: 1 }}>
            <Suspense>
              <AppSheets />
            </Suspense>
            <ComingSoonProvider>
              <AboveKeyboard>
                <Stack
                  screenOptions={{
                    headerShown: false,
                    contentStyle: { direction: "rtl", backgroundColor: background },
                  }}
                >
                  <Stack.Screen name="index" />
                  <Stack.Screen name="auth" />
                  <Stack.Screen name="account" />
                  <Stack.Screen name="(app)" />
                  <Stack.Screen name="+not-found" />
                </Stack>
              </AboveKeyboard>
            </ComingSoonProvider>
          </SafeAreaView>
        </SheetProvider>
      </GestureRoot>
      {/* The app does without live notices rather than without its screens. */}
      <RouteErrorBoundary fallback={<></>}>
        <Suspense>
          <NotificationManager />
        </Suspense>
      </RouteErrorBoundary>
    </>
  );
}

function releaseSplash() {
  const { SplashReadyModule, splashReadyModule } = NativeModules;
  (SplashReadyModule ?? splashReadyModule)?.setReady?.();
  SplashScreen.hide();
}

import { Stack } from "expo-router";
import * as SplashScreen from "expo-splash-screen";
import { type ComponentType, Fragment, lazy, type ReactNode, Suspense, useEffect } from "react";
import { NativeModules } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaView } from "react-native-safe-area-context";
import { useAppStore } from "@/core/app-store";
import { useAuthStore } from "@/core/auth-store";
import { SheetProvider } from "@/design/frames/CommonBottomSheet";
import { useTheme } from "@/design/styles";
import { ComingSoonProvider } from "../coming-soon/ComingSoonProvider";
import { useFontsSettled } from "./fonts";

// The first page doesn't wait for these.
const AppSheets = lazy(() => import("./AppSheets"));
const NotificationManager = lazy(() => import("./NotificationManager"));

export type ScreensWrapper = ComponentType<{ children: ReactNode }>;

export function RootLayoutNav({ screensWrapper: ScreensWrapper = Fragment }: { screensWrapper?: ScreensWrapper }) {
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
      <GestureHandlerRootView style={{ flex: 1, backgroundColor: background }}>
        <SafeAreaView edges={["top", "bottom"]} style={{ flex: 1 }}>
          <SheetProvider>
            <Suspense>
              <AppSheets />
            </Suspense>
            <ComingSoonProvider>
              <ScreensWrapper>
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
              </ScreensWrapper>
            </ComingSoonProvider>
          </SheetProvider>
        </SafeAreaView>
      </GestureHandlerRootView>
      <Suspense>
        <NotificationManager />
      </Suspense>
    </>
  );
}

function releaseSplash() {
  const { SplashReadyModule, splashReadyModule } = NativeModules;
  (SplashReadyModule ?? splashReadyModule)?.setReady?.();
  SplashScreen.hide();
}

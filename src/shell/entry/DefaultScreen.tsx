import { Redirect, Stack } from "expo-router";
import { useEffect } from "react";
import { useAuthStore } from "@/core/auth-store";
import { useGetProfileQuery } from "@/core/iam/queries";
import { getStepPath, isKnownStep } from "@/core/profile-steps";
import { EmptyState } from "@/design/frames/EmptyState";
import { AnimatedLoader } from "@/design/frames/Loaders";

/** Asks the server where the user stands and goes there. */
export function DefaultScreen() {
  const { data, isFetching, isFetched, isError } = useGetProfileQuery();
  const step = data?.step;
  const isSignedOut = useAuthStore((state) => state.token === null);

  useEffect(() => {
    if (isError) void useAuthStore.getState().endSession();
  }, [isError]);
  useEffect(() => {
    if (step) useAuthStore.getState().setStep(step);
  }, [step]);

  // Signing out forgets the failed query too, which then no longer counts as fetched.
  if (isSignedOut || (isFetched && !isFetching)) {
    if (isSignedOut || !step || isKnownStep(step)) return <Redirect href={getStepPath(step)} />;
    return (
      <>
        <Stack.Screen options={{ headerShown: true, headerTitle: "به‌روزرسانی" }} />
        <EmptyState picture="interactive-card">برای ادامه، تیکسابانک را به‌روزرسانی کنید.</EmptyState>
      </>
    );
  }
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <AnimatedLoader mode="dark" style={{ flex: 1 }} />
    </>
  );
}

import { useMutation } from "@tanstack/react-query";
import { Redirect, Stack } from "expo-router";
import { useEffect } from "react";
import { useAuthStore } from "@/core/auth-store";
import { useGetProfileQuery } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { getStepPath, isKnownStep } from "@/core/profile-steps";
import { getVersionsLatest } from "@/core/versions";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { EmptyState } from "@/design/frames/EmptyState";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import { applyUpdate } from "@/shell/updates/apply-update";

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
    return <OnlyByUpdate />;
  }
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <AnimatedLoader mode="dark" style={{ flex: 1 }} />
    </>
  );
}

/** A newer version has brought the step at which the customer stands. */
function OnlyByUpdate() {
  const { onePress } = usePress();
  const { mutateAsync, isPending } = useMutation({ mutationFn: getVersionsLatest });
  const update = async () => applyUpdate((await mutateAsync()).data.data?.downloadPageUrl);
  return (
    <>
      <Stack.Screen options={{ headerShown: true, headerTitle: "به‌روزرسانی" }} />
      <EmptyState picture="interactive-card">برای ادامه، تیکسابانک را به‌روزرسانی کنید.</EmptyState>
      <ScreenFooter style={{ gap: vs(16) }}>
        <PrimaryButton isLoading={isPending} onPress={() => void onePress(update)}>
          به‌روزرسانی
        </PrimaryButton>
        <SecondaryButton onPress={() => void useAuthStore.getState().signOut()}>خروج از حساب کاربری</SecondaryButton>
      </ScreenFooter>
    </>
  );
}

/*
 * Runs the mutation that skips the card step, then the caller's optional onPostponed, and then
 * replaces the screen with home.
 */
import { router } from "expo-router";
import type { ReactNode } from "react";
import { useIgnoreCardStepMutation } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { SecondaryButton } from "@/design/controls/Button";
import { halves } from "@/design/frames/PicturePage";

/** Puts the card off: the bank no longer asks for it at the next sign-in. */
export function LaterButton({ children, onPostponed }: { children: ReactNode; onPostponed?: () => void }) {
  const { mutateAsync, isPending } = useIgnoreCardStepMutation();
  const { onePress, nextStep } = usePress();
  const postpone = async () => {
    // If this rejects, neither the callback nor the navigation runs, so the user stays on the
    // screen.
    await mutateAsync();
    onPostponed?.();
    // Replacing keeps the back button from returning to the step that was just put off.
    nextStep(() => router.replace("/home"));
  };
  return (
    <SecondaryButton isLoading={isPending} onPress={() => void onePress(postpone)} style={halves.later}>
      {children}
    </SecondaryButton>
  );
}

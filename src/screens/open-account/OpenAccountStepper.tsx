import type { ComponentProps } from "react";
import { t } from "@/core/translations";
import { XStepperBottomSheet } from "@/design/frames/Stepper";
import { PAGE_PX } from "@/design/scale";

const STEPS = ["createAccount", "setPreferences", "esign", "identity", "completeInfo", "photoVerification"] as const;

/** For the pages that come after the last step. */
export const ALL_DONE = Infinity;

export const inset = { stack: { style: { marginHorizontal: PAGE_PX } } };

/** How far the opening of the account is. */
export function Stepper(props: Omit<ComponentProps<typeof XStepperBottomSheet>, "steps">) {
  return <XStepperBottomSheet {...props} steps={STEPS.map((step) => ({ title: t(`openAccount:${step}.title`) }))} />;
}

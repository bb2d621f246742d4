import type { ComponentProps } from "react";
import { XStepperBottomSheet } from "@/design/frames/Stepper";
import { PAGE_PX } from "@/design/scale";

type StepperProps = Omit<ComponentProps<typeof XStepperBottomSheet>, "steps">;

const steps = ["انتخاب طرح کارت", "رمز پویا", "درخواست تحویل کارت", "تایید سفارش کارت"].map((title) => ({ title }));
const vipSteps = ["مشاهده طرح کارت", "رمز پویا", "ثبت آدرس تحویل", "تایید پرداخت"].map((title) => ({ title }));

const inset = { stack: { style: { marginHorizontal: PAGE_PX } } };

/** How far the order of a card is. */
export const Stepper = (props: StepperProps) => <XStepperBottomSheet slots={inset} {...props} steps={steps} />;

/** The same for the fan card, which is ordered in other steps. */
export const VipStepper = (props: StepperProps) => <XStepperBottomSheet slots={inset} {...props} steps={vipSteps} />;

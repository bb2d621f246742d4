import { DrawSignatureScreen } from "@/capture/signature/DrawSignatureScreen";
import { ESignScreen } from "@/capture/signature/ESignScreen";
import { ADTRACE_EVENTS } from "@/core/analytics";
import { useConfirmSignatureMutation } from "@/core/iam/queries";
import { useStepRouter } from "@/core/profile-steps";
import { t } from "@/core/translations";
import { inset, Stepper } from "./OpenAccountStepper";
import { stepAfter } from "./useSendStep";

const signupSignatureTraceEvents = {
  upload: ADTRACE_EVENTS.tk_signup_signature_upload,
  done: ADTRACE_EVENTS.tk_signup_signature_done,
  error: ADTRACE_EVENTS.tk_signup_signature_error,
};

/** The signature that the bank will compare others with. */
export function ESign() {
  const { replace } = useStepRouter();
  const { mutateAsync } = useConfirmSignatureMutation();
  return (
    <ESignScreen
      title={t("openAccount:esign.title")}
      description={t("openAccount:esign.description")}
      stepper={<Stepper active={3} slots={inset} />}
      traceEvents={signupSignatureTraceEvents}
      confirmSignature={async (fileId) => replace(await stepAfter(mutateAsync({ payload: { fileId } })))}
    />
  );
}

export const SignupDrawSignature = () => <DrawSignatureScreen traceEvents={signupSignatureTraceEvents} />;

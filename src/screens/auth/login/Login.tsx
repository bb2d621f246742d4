import { useEffect } from "react";
import { useWatch } from "react-hook-form";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { LogoHeader } from "@/screens/auth/LogoHeader";
import { useLoginForm } from "./form";
import { OtpForm } from "./OtpForm";
import { UsernameForm } from "./UsernameForm";
import { VpnConnectedAlert } from "./VpnConnectedAlert";

export function Login() {
  const tab = useWatch({ control: useLoginForm().control, name: "tab" });

  useEffect(() => {
    void traceIt(ADTRACE_EVENTS.tk_login_screen_view);
  }, []);

  return (
    <>
      <LogoHeader />
      <VpnConnectedAlert />
      {tab === "otp" ? <OtpForm /> : <UsernameForm />}
    </>
  );
}

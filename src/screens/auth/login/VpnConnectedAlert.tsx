import { useEffect } from "react";
import { NativeModules } from "react-native";
import { toastService } from "@/core/toast";

const WARNING = "به نظر می‌رسد VPN شما فعال است. برای جلوگیری از اختلال آن را خاموش کنید.";

async function warnOfVpn() {
  try {
    // Builds without the module can't tell.
    const isConnected: unknown = await NativeModules.VpnStatusModule?.isVpnConnected?.();
    if (isConnected === true) toastService.info(WARNING, "", { duration: 10_000, viewportName: "top" });
  } catch {
    // It is only a hint.
  }
}

/** Draws nothing; the bank's servers refuse foreign addresses, so a VPN that is on should go off first. */
export function VpnConnectedAlert() {
  useEffect(() => {
    const frame = requestAnimationFrame(() => void warnOfVpn());
    return () => cancelAnimationFrame(frame);
  }, []);
  return null;
}

import { useEffect, useEffectEvent, useRef } from "react";
import { AppState } from "react-native";
import { offerAppSettings, openAppSettings } from "@/core/app-settings";
import { reportException } from "@/core/crash-reports";
import { useIsInFront } from "@/core/place";

export interface PermissionOptions {
  /** What is asked for, in words for the customer. */
  permissionAlertLabelFa: string;
  /** The customer comes back from the system settings, where everything was granted. */
  onGrantedAfterSettings: () => void;
}

interface PermissionAnswer {
  granted: boolean;
  canAskAgain: boolean;
}

interface EngineOptions extends PermissionOptions {
  /** Asked one after the other, up to the first refusal. */
  requesters: (() => Promise<PermissionAnswer>)[];
  /** Reads the state of the same permissions without asking. */
  verifyAllGranted: () => Promise<boolean>;
}

export function useScannerPermissionEngine({
  permissionAlertLabelFa,
  onGrantedAfterSettings,
  requesters,
  verifyAllGranted,
}: EngineOptions) {
  const isAtSettings = useRef(false);
  const isInFront = useIsInFront();

  const goOnAfterSettings = useEffectEvent(async () => {
    isAtSettings.current = false;
    // A link may have brought them back, and opened its own page.
    if ((await verifyAllGranted()) && isInFront()) onGrantedAfterSettings();
  });
  useEffect(() => {
    const listener = AppState.addEventListener("change", (state) => {
      if (state === "active" && isAtSettings.current) goOnAfterSettings().catch(reportException);
    });
    return () => listener.remove();
  }, []);

  const openSettings = () => {
    isAtSettings.current = true;
    openAppSettings();
  };

  /** Whether the camera may open now. */
  const ensureCapturePermissions = async (): Promise<boolean> => {
    for (const request of requesters) {
      const { granted, canAskAgain } = await request();
      if (granted) continue;
      if (!canAskAgain) offerAppSettings(permissionAlertLabelFa, openSettings);
      return false;
    }
    return true;
  };
  return { ensureCapturePermissions };
}

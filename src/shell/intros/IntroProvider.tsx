import { router } from "expo-router";
import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from "react";
import { markPlace, useWhenPathChanges } from "@/core/place";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { type IntroRequest, IntroSheet } from "./IntroSheet";
import { INTRO_SERVICE_NAMES, type IntroKey, isIntroSeen } from "./seen";
import { startService } from "./start";

const Intro = createContext({
  handleOpen: async (_request: IntroRequest): Promise<void> => {},
  handleClose: () => {},
});

/** Starts a service, by way of its intro when that is new to the user. */
export const useIntro = () => useContext(Intro);

/** Owns the one intro sheet of the signed-in app. */
export function IntroProvider({ children }: { children: ReactNode }) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const [request, setRequest] = useState<IntroRequest & { id: number }>();

  useEffect(() => {
    // From here on tiles know at a press which intros were seen.
    INTRO_SERVICE_NAMES.forEach((key) => void isIntroSeen(key));
  }, []);

  useEffect(() => {
    if (!request) return;
    const frame = requestAnimationFrame(() => sheet.current?.present());
    return () => cancelAnimationFrame(frame);
  }, [request]);

  const handleClose = () => sheet.current?.dismiss();
  useWhenPathChanges(handleClose);

  const start = async (key: IntroKey) => {
    const standsHere = markPlace();
    const shown = sheet.current;
    const route = await startService(key);
    if (route && standsHere()) router.navigate(route);
    shown?.dismiss();
  };

  const handleOpen = async (next: IntroRequest) => {
    const showsSheet = next.acknowledgeOnly || next.key === "ISSUE_VIP_CARD" || !(await isIntroSeen(next.key));
    if (showsSheet) setRequest((last) => ({ ...next, id: (last?.id ?? 0) + 1 }));
    else await start(next.key);
  };

  return (
    <Intro value={{ handleOpen, handleClose }}>
      {children}
      {request ? (
        <IntroSheet key={request.id} ref={sheet} request={request} onStart={start} onClose={handleClose} />
      ) : null}
    </Intro>
  );
}

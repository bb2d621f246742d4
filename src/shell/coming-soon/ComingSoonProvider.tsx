import { createContext, type ReactNode, Suspense, useContext, useRef } from "react";
import { useWhenPathChanges } from "@/core/place";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { lazyPart } from "@/shell/root/lazy-part";

const ComingSoonBottomSheet = lazyPart(() => import("./ComingSoonBottomSheet"));

const ComingSoon = createContext({ handleOpen: () => {}, handleClose: () => {} });

/** Opens the one sheet that says "soon": `onPress={useComingSoon().handleOpen}`. */
export const useComingSoon = () => useContext(ComingSoon);

export function ComingSoonProvider({ children }: { children: ReactNode }) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const handleOpen = () => sheet.current?.present();
  const handleClose = () => sheet.current?.dismiss();
  useWhenPathChanges(handleClose);

  return (
    <ComingSoon value={{ handleOpen, handleClose }}>
      {children}
      <Suspense>
        <ComingSoonBottomSheet ref={sheet} onClose={handleClose} />
      </Suspense>
    </ComingSoon>
  );
}

import { useRef, type ComponentProps, type ReactNode } from "react";
import { IconButton } from "@/design/controls/Button";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { Help } from "@/icons/Help";

interface HelpButtonProps {
  /** What the sheet explains. */
  children: ReactNode;
  slots?: {
    buttonProps?: Partial<ComponentProps<typeof IconButton>>;
    iconProps?: Partial<ComponentProps<typeof Help>>;
    bottomSheetProps?: Partial<ComponentProps<typeof CommonBottomSheet>>;
  };
}

export function HelpButton({ children, slots }: HelpButtonProps) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  return (
    <>
      <IconButton aria-label="راهنما" {...slots?.buttonProps} onPress={() => sheet.current?.present()}>
        <Help color="$primary" {...slots?.iconProps} />
      </IconButton>
      <CommonBottomSheet {...slots?.bottomSheetProps} ref={sheet}>
        {children}
      </CommonBottomSheet>
    </>
  );
}

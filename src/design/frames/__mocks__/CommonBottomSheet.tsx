import { useImperativeHandle, useState } from "react";
import { Text } from "react-native";
import type { CommonBottomSheetProps } from "@/design/frames/sheet-parts";

/** The sheet without its platform, for tests: while it is open, it draws what it holds. */
export function CommonBottomSheet({
  ref,
  title,
  header,
  iconLead,
  children,
  containerComponent: wrap = (content) => content.children,
  footerComponent,
  onClose,
}: CommonBottomSheetProps) {
  const [isOpen, setIsOpen] = useState(false);
  const present = () => setIsOpen(true);
  const dismiss = () => {
    setIsOpen(false);
    if (isOpen) onClose?.();
  };
  useImperativeHandle(ref, () => ({ present, dismiss, close: dismiss, forceClose: dismiss, snapToIndex: () => {} }));
  if (!isOpen) return null;

  const titleRow = (
    <>
      {iconLead}
      <Text>{title}</Text>
      {header}
    </>
  );
  return wrap({
    children: (
      <>
        {typeof children === "function" ? (
          children({ header: titleRow, onContentSizeChange: () => {} })
        ) : (
          <>
            {titleRow}
            {children}
          </>
        )}
        {footerComponent?.({})}
      </>
    ),
  });
}

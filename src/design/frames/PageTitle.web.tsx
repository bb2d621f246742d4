import { useIsFocused } from "expo-router";
import { useEffect, useRef } from "react";
import type { Text as NativeText } from "react-native";
import { Heading1, type TextStyleProps } from "@/design/text";
import { enterPage, leavePage } from "./page-focus";
import type { PageTitleProps } from "./PageTitle";

const BANK = "تیکسابانک";

export function PageTitle({ text: Text = Heading1, children, ...props }: PageTitleProps) {
  const title = useRef<NativeText>(null);
  const wayOut = useRef<HTMLElement>(undefined);
  /** The name may have to be loaded first. */
  const isTold = useIsFocused() && children !== "";

  useEffect(() => {
    if (!isTold) return;
    document.title = `${children} | ${BANK}`;
    return () => {
      document.title = BANK;
    };
  }, [isTold, children]);

  useEffect(() => {
    if (!isTold) return;
    enterPage(title.current as unknown as HTMLElement, wayOut.current);
    return () => {
      wayOut.current = leavePage() ?? wayOut.current;
    };
  }, [isTold]);

  return (
    <Text ref={title} role="heading" aria-hidden={children === ""} {...focusable} {...props}>
      {children}
    </Text>
  );
}

/** Only the page itself gives it the focus; the tab key passes it by. */
const focusable = { tabIndex: -1 } as TextStyleProps;

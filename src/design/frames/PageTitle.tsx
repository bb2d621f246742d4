import { useIsFocused } from "expo-router";
import { useEffect, type ComponentType } from "react";
import { announce } from "@/core/announce";
import { Heading1, type TextStyleProps } from "@/design/text";

export interface PageTitleProps extends TextStyleProps {
  children: string;
  /** The style that it is drawn in. */
  text?: ComponentType<TextStyleProps>;
}

/**
 * The name of a page. Each page has one: in a browser it is also the document's, and takes the focus. A phone's screen
 * reader goes to the first button of a new page, so the name is said to it.
 */
export function PageTitle({ text: Text = Heading1, children, ...props }: PageTitleProps) {
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isInFront && children) announce(children);
  }, [isInFront, children]);
  return (
    <Text role="heading" {...props}>
      {children}
    </Text>
  );
}

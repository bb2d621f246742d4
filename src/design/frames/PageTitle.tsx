import type { ComponentType } from "react";
import { Heading1, type TextStyleProps } from "@/design/text";

export interface PageTitleProps extends TextStyleProps {
  children: string;
  /** The style that it is drawn in. */
  text?: ComponentType<TextStyleProps>;
}

/** The name of a page. Each page has one: in a browser it is also the document's, and takes the focus. */
export function PageTitle({ text: Text = Heading1, ...props }: PageTitleProps) {
  return <Text role="heading" {...props} />;
}

/*
 * Gives a page its scrolling content with common spacing, and an optional footer next to the
 * scroll area, so that buttons stay in reach however long the content is.
 */
import type { ReactNode } from "react";
import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PT, PAGE_PX, vs } from "@/design/scale";

interface CreditPageLayoutProps {
  children: ReactNode;
  /** Stays below what scrolls; for the page's buttons. */
  footer?: ReactNode;
  onRefresh?: () => unknown;
  /** Of the scrolled content. */
  style?: StyleProp<ViewStyle>;
}

export function CreditPageLayout({ children, footer, onRefresh, style }: CreditPageLayoutProps) {
  // The caller's style comes last and overrides the defaults one by one: a gap of its own replaces
  // vs(16), while the paddings stay.
  return (
    <>
      <ScrollableYStack onRefresh={onRefresh} style={[styles.page, style]}>
        {children}
      </ScrollableYStack>
      {footer ? <ScreenFooter>{footer}</ScreenFooter> : null}
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: PAGE_PT } });

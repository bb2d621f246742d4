import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { StackHeader } from "@/design/frames/Header";
import { useTheme } from "@/design/styles";
import { asPage } from "./root/ScreenErrorBoundary";

interface SectionLayoutProps {
  /** A `Stack.Screen` for each page whose header is no title: said by the page itself, it would be drawn twice. */
  children?: ReactNode;
}

/** The stack of a feature whose folder has one of its own. */
export function SectionLayout({ children }: SectionLayoutProps) {
  const { background } = useTheme();
  return (
    <Stack
      screenLayout={asPage}
      screenOptions={{
        header: (props) => <StackHeader {...props} />,
        contentStyle: { backgroundColor: background },
      }}
    >
      {children}
    </Stack>
  );
}

import { Stack } from "expo-router";
import { StackHeader } from "@/design/frames/Header";
import { useTheme } from "@/design/styles";
import { asPage } from "./root/ScreenErrorBoundary";

/** The stack of a feature whose folder has one of its own. */
export function SectionLayout() {
  const { background } = useTheme();
  return (
    <Stack
      screenLayout={asPage}
      screenOptions={{
        header: (props) => <StackHeader {...props} />,
        contentStyle: { backgroundColor: background },
      }}
    />
  );
}

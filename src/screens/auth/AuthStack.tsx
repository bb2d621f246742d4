import { Stack } from "expo-router";
import { StackHeader } from "@/design/frames/Header";
import { useTheme } from "@/design/styles";

/** The pages of one way into the app. */
export function AuthStack() {
  const { background } = useTheme();
  return (
    <Stack
      screenOptions={{
        header: (props) => <StackHeader {...props} />,
        contentStyle: { backgroundColor: background },
      }}
    />
  );
}

import { Stack } from "expo-router";
import { StackHeader } from "@/design/frames/Header";
import { useTheme } from "@/design/styles";

export function SmartTransferLayout() {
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

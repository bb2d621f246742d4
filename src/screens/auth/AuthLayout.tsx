import { Stack } from "expo-router";
import StatusBar from "@/design/StatusBar";
import { useTheme } from "@/design/styles";

/** The signed-out part of the app; each folder in it draws its own headers. */
export function AuthLayout() {
  const { background } = useTheme();
  return (
    <>
      <StatusBar />
      <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: background } }} />
    </>
  );
}

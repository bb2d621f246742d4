import { Stack } from "expo-router";
import { StackHeader } from "@/design/frames/Header";

/** The frame of a folder whose feature isn't built yet. */
export function PlaceholderLayout() {
  return <Stack screenOptions={{ header: (props) => <StackHeader {...props} /> }} />;
}

import { StatusBar as SystemStatusBar } from "expo-status-bar";
import { useAppStore } from "@/core/app-store";

/** Keeps the system's signs readable over the theme. */
export default function StatusBar() {
  const isDark = useAppStore((state) => state.theme.dark);
  return <SystemStatusBar style={isDark ? "light" : "dark"} />;
}

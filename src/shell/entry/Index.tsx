import { Redirect } from "expo-router";
import { useAuthStore } from "@/core/auth-store";
import { getStepPath } from "@/core/profile-steps";

export function Index() {
  const step = useAuthStore((state) => state.step);
  return <Redirect href={getStepPath(step)} />;
}

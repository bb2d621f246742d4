export { IOSLayout as default } from "@/shell/root/IOSLayout";
export { ErrorBoundary } from "@/shell/root/ErrorBoundary";

export const unstable_settings = { initialRouteName: "index" };

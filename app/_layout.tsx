export { RootLayoutCore as default } from "@/shell/root/RootLayoutCore";
export { ErrorBoundary } from "@/shell/root/ErrorBoundary";

export const unstable_settings = { initialRouteName: "index" };

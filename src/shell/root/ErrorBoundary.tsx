import type { ErrorBoundaryProps } from "expo-router";
import { ErrorScreen } from "./ErrorScreen";

export function ErrorBoundary({ retry }: ErrorBoundaryProps) {
  return <ErrorScreen onRetry={() => void retry()} />;
}

import type { ErrorBoundaryProps } from "expo-router";
import { isWebChunkLoadError } from "@/core/errors";
import { clearCacheAndReload } from "@/shell/updates/clear-cache-and-reload";
import { ErrorScreen } from "./ErrorScreen";

/** A page left open over a release asks for files that are gone; only a fresh page helps it. */
export function ErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  const tryAgain = () => (isWebChunkLoadError(error) ? clearCacheAndReload() : retry());
  return <ErrorScreen error={error} onRetry={() => void tryAgain()} />;
}

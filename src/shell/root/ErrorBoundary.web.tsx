import type { ErrorBoundaryProps } from "expo-router";
import { isWebChunkLoadError } from "@/core/errors";
import { clearCacheAndReload } from "@/shell/updates/clear-cache-and-reload";
import { ErrorScreen } from "./ErrorScreen";

/** Without a network or behind a VPN, somebody else's page would come in the place of the app. */
const canReload = () =>
  fetch(location.href, { cache: "no-store" })
    .then(({ ok }) => ok)
    .catch(() => false);

/** A page left open over a release asks for files that are gone; only a fresh page helps it. */
export function ErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  const tryAgain = async () => (isWebChunkLoadError(error) && (await canReload()) ? clearCacheAndReload() : retry());
  return <ErrorScreen error={error} onRetry={() => void tryAgain()} />;
}

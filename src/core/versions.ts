import gt from "semver/functions/gt";
import valid from "semver/functions/valid";
import { apiClient } from "./api/client";
import { getVersion } from "./app-facts";
import { usePayloadQuery } from "./focus-query";
import { asOptionalBoolean, asOptionalString, extrasOf, type Read, recordOf } from "./format/records";
import { ASKED_ASIDE, OUTLIVES_SESSION } from "./query-client";

/** The newest version of the app, as the server announces it. */
const appVersion = recordOf({
  code: asOptionalString,
  /** The update can't be put off. */
  isForce: asOptionalBoolean,
  description: asOptionalString,
  imageUrl: asOptionalString,
  downloadPageUrl: asOptionalString,
  changes: extrasOf(asOptionalString),
});
export type AppVersionRecord = Read<typeof appVersion>;

/** Whether the given version is newer than the running one; a text that is no version never is. */
export function getHasUpdate(latestVersion: string | null | undefined): boolean {
  const latest = valid(latestVersion);
  const running = valid(getVersion());
  return latest !== null && running !== null && gt(latest, running);
}

export function getVersionsLatest() {
  const params = { osType: "android", version: getVersion() };
  return apiClient.get("/gw/v1/versions/latest", { read: appVersion, params });
}

export function useGetVersionsLatestQuery() {
  return usePayloadQuery({
    queryKey: ["GET_VERSIONS_LATEST", "android"],
    queryFn: getVersionsLatest,
    // The sheet of a forced update stays over a sign-out.
    meta: { ...OUTLIVES_SESSION, ...ASKED_ASIDE },
  });
}

export function useAppUpdate() {
  const { data: result, isLoading } = useGetVersionsLatestQuery();
  return { isLoading, appVersion: getVersion(), hasUpdate: getHasUpdate(result?.code), result };
}

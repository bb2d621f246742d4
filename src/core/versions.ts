import { apiClient } from "./api/client";
import { getHasUpdate, getVersion } from "./app-facts";
import { useFocusQuery } from "./focus-query";
import { OUTLIVES_SESSION } from "./query-client";

/** The newest version of the app, as the server announces it. */
export interface AppVersionRecord {
  code: string;
  /** The update can't be put off. */
  isForce: boolean;
  description: string;
  imageUrl: string;
  downloadPageUrl: string;
  changes: string[];
}

export function getVersionsLatest() {
  const params = { osType: "android", version: getVersion() };
  return apiClient.get<AppVersionRecord | undefined>("/gw/v1/versions/latest", { params });
}

export function useGetVersionsLatestQuery() {
  return useFocusQuery({
    queryKey: ["GET_VERSIONS_LATEST", "android"],
    queryFn: getVersionsLatest,
    // The sheet of a forced update stays over a sign-out.
    meta: OUTLIVES_SESSION,
  });
}

export function useAppUpdate() {
  const { data, isLoading } = useGetVersionsLatestQuery();
  const result = data?.data?.data;
  return { isLoading, appVersion: getVersion(), hasUpdate: getHasUpdate(result?.code), result };
}

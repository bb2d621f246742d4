import Constants from "expo-constants";
import semver from "semver";
import { RELEASE_STORE_LETTER } from "./settings";

export const getVersion = () => Constants.expoConfig?.version ?? "";

/** Whether the given version is newer than the running one; a text that is no version is not. */
export function getHasUpdate(latestVersion: string | null | undefined): boolean {
  const latest = semver.valid(latestVersion);
  return latest !== null && semver.gt(latest, getVersion());
}

export const getReleaseStoreLetter = () => RELEASE_STORE_LETTER.trim() || undefined;

export const isAppSandbox = () => false;

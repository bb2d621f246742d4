import Constants from "expo-constants";
import gt from "semver/functions/gt";
import valid from "semver/functions/valid";
import { RELEASE_STORE_LETTER } from "./settings";

export const getVersion = () => Constants.expoConfig?.version ?? "";

/** Whether the given version is newer than the running one; a text that is no version never is. */
export function getHasUpdate(latestVersion: string | null | undefined): boolean {
  const latest = valid(latestVersion);
  const running = valid(getVersion());
  return latest !== null && running !== null && gt(latest, running);
}

export const getReleaseStoreLetter = () => RELEASE_STORE_LETTER.trim() || undefined;

export const isAppSandbox = () => false;

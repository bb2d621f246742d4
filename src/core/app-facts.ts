import Constants from "expo-constants";
import { RELEASE_STORE_LETTER } from "./settings";

export const getVersion = () => Constants.expoConfig?.version ?? "";

export const getReleaseStoreLetter = () => RELEASE_STORE_LETTER.trim() || undefined;

export const isAppSandbox = () => false;

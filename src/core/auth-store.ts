import { create } from "zustand";
import { useAppStore } from "./app-store";
import { clearCrashReportUser, setCrashReportUser } from "./crash-reports";
import type { ProfileStepsEnum } from "./iam/types";
import { useNavStore } from "./navigation-store";
import { IS_WEB } from "./platform";
import { emptyQueryCache } from "./query-client";
import { storage } from "./storage";

export const ACCESS_TOKEN = "access_token";
export const USER_ID = "user_id";
export const PROFILE_STEP = "profile_step";
export const LAST_LOGIN_USER_ID = "last_login_user_id";

type UserId = string | number | null;

interface AuthStore {
  token: string | null;
  userId: string | null;
  /** The step of opening the account that routing follows; null means signed out. */
  step: ProfileStepsEnum | null;
  /** True until `hydrate` has run. */
  isLoading: boolean;

  signIn: (token: string, step?: ProfileStepsEnum | null, options?: { userId?: UserId }) => Promise<void>;
  setStep: (step: ProfileStepsEnum) => void;
  signOut: () => Promise<void>;
  clearBiometricIfUserMismatch: (userId: UserId) => Promise<void>;
  hydrate: () => Promise<void>;
}

const toUserId = (value: UserId | undefined) => String(value ?? "").trim() || null;

/** Session items of storage; a store that fails only costs the memory of this session. */
const write = (key: string, value: string) => storage.setItem(key, value, "session").catch(() => {});
const read = (key: string) => storage.getItem(key, "session").catch(() => null);
const remove = (key: string) => storage.removeItem(key, "session").catch(() => {});

/** The session. The phone keeps it in memory only, so that every cold start begins signed out. */
export const useAuthStore = create<AuthStore>((set, get) => ({
  token: null,
  userId: null,
  step: null,
  isLoading: IS_WEB,

  signIn: async (token, step, options) => {
    const userId = toUserId(options?.userId) ?? get().userId;
    // Before the first wait: callers go on to the next screen at once.
    set({ token, userId, step: step ?? get().step, isLoading: false });

    await get().clearBiometricIfUserMismatch(userId);
    if (userId) await write(LAST_LOGIN_USER_ID, userId);
    if (IS_WEB) {
      await write(ACCESS_TOKEN, token);
      if (userId) await write(USER_ID, userId);
      if (step) await write(PROFILE_STEP, step);
    }
    if (userId) setCrashReportUser({ userId });
  },

  setStep: (step) => {
    set({ step });
    if (IS_WEB) void write(PROFILE_STEP, step);
  },

  signOut: async () => {
    // The token goes first: nothing that runs from here on may still act for this user.
    set({ token: null, userId: null, step: null, isLoading: false });
    useNavStore.getState().clearState();
    clearCrashReportUser();
    await emptyQueryCache();
    if (IS_WEB) await Promise.all([ACCESS_TOKEN, USER_ID, PROFILE_STEP].map(remove));
  },

  clearBiometricIfUserMismatch: async (userId) => {
    const current = toUserId(userId);
    const last = await read(LAST_LOGIN_USER_ID);
    if (current && last && current !== last) await useAppStore.getState().disableBiometric({ reason: "user_changed" });
  },

  hydrate: async () => {
    if (!IS_WEB) return set({ isLoading: false });
    const [token, userId, step] = await Promise.all([ACCESS_TOKEN, USER_ID, PROFILE_STEP].map(read));
    set({ token, userId: toUserId(userId), step: (step ?? null) as ProfileStepsEnum | null, isLoading: false });
  },
}));

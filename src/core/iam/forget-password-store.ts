import { create } from "zustand";
import type { Id } from "@/core/format/records";

interface ForgetPasswordSession {
  phone: string | null;
  userId: Id | null;
  /** The bearer token of this flow alone. */
  token: string | null;
  trackingId: Id | null;
}

interface ForgetPasswordStore extends ForgetPasswordSession {
  setSession: (session: Partial<ForgetPasswordSession>) => void;
  clearSession: () => void;
}

const empty: ForgetPasswordSession = { phone: null, userId: null, token: null, trackingId: null };

/** What the screens of a forgotten password hand on; in memory only. */
export const useForgetPasswordStore = create<ForgetPasswordStore>((set) => ({
  ...empty,
  setSession: (session) => set(session),
  clearSession: () => set(empty),
}));

/** For the calls that the flow's own token stands for, in place of a session. */
export const forgetPasswordAuthConfig = (token: string | null) => ({ headers: { Authorization: `Bearer ${token}` } });

import { create } from "zustand";
import { useAuthStore } from "./auth-store";

interface ReferralStore {
  /** Of the link that led to the registration; empty when there was none. */
  code: string;
  setCode: (code: string) => void;
  clearCode: () => void;
}

/** Keeps the code of whoever invited this customer until the step that asks for it. */
export const useReferralStore = create<ReferralStore>((set) => ({
  code: "",
  setCode: (code) => set({ code }),
  clearCode: () => set({ code: "" }),
}));

// It was meant for one customer only.
useAuthStore.subscribe((now, before) => {
  if (now.sessionId !== before.sessionId) useReferralStore.getState().clearCode();
});

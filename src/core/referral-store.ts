import { create } from "zustand";
import { useAuthStore } from "./auth-store";
import { tabMemory } from "./tab-memory";

interface ReferralStore {
  /** Of the link that led to the registration; empty when there was none. */
  code: string;
  /** Whoever it was meant for has signed in. */
  isTaken: boolean;
  setCode: (code: string) => void;
  takeCode: () => void;
  clearCode: () => void;
}

const KEY = "invitation";
const nothing = { code: "", isTaken: false };

/** Keeps the code of whoever invited this customer until the step that asks for it. */
export const useReferralStore = create<ReferralStore>((set) => ({
  ...nothing,
  ...JSON.parse(tabMemory.read(KEY) ?? "{}"),
  setCode: (code) => set({ code, isTaken: false }),
  takeCode: () => set({ isTaken: true }),
  clearCode: () => set(nothing),
}));

useReferralStore.subscribe(({ code, isTaken }) =>
  tabMemory.write(KEY, code ? JSON.stringify({ code, isTaken }) : undefined),
);

// It was meant for one customer only. A session that was there before them may end at any moment.
useAuthStore.subscribe((now, before) => {
  const { isTaken, clearCode } = useReferralStore.getState();
  if (isTaken && now.sessionId !== before.sessionId) clearCode();
});

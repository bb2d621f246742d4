import { type Href, useRouter } from "expo-router";
import { create } from "zustand";

interface NavStore {
  /** What one screen hands to the next. */
  state: object | null;
  setState: (state: object | null) => void;
  clearState: () => void;
  getState: () => object | null;
}

export const useNavStore = create<NavStore>((set, get) => ({
  state: null,
  setState: (state) => set({ state }),
  clearState: () => set({ state: null }),
  getState: () => get().state,
}));

/** The receiving screen names the record that its senders hand over. */
export function useNavState<State extends object>() {
  const state = useNavStore((store) => store.state) as State | null;
  const clearState = useNavStore((store) => store.clearState);
  return { state, clearState };
}

export const getNavState = <State extends object>() => useNavStore.getState().state as State | null;

/** Navigates with a record for the next screen: `navigate("/inbox/7", dialog)`. */
export function useNavigation() {
  const router = useRouter();
  return (href: Href, state: object | null) => {
    useNavStore.getState().setState(state);
    router.navigate(href);
  };
}

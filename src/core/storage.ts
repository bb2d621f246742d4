import * as SecureStore from "expo-secure-store";

/** How long an item lives in the browser: "session" ends with the tab. The phone keeps both kinds alike. */
export type StorageKind = "local" | "session";

export interface KeyValueStorage {
  setItem(key: string, value: string, kind?: StorageKind): Promise<void>;
  getItem(key: string, kind?: StorageKind): Promise<string | null>;
  removeItem(key: string, kind?: StorageKind): Promise<void>;
}

/** On the phone everything lies in the system's secure store; keys are letters, digits, "." , "-" and "_". */
export const storage: KeyValueStorage = {
  setItem: (key, value) => SecureStore.setItemAsync(key, value),
  getItem: (key) => SecureStore.getItemAsync(key),
  removeItem: (key) => SecureStore.deleteItemAsync(key),
};

import type { KeyValueStorage, StorageKind } from "./storage";

// Looked up at each call: a browser that forbids storage throws already when it is named.
const storeOf = (kind: StorageKind) => (kind === "session" ? window.sessionStorage : window.localStorage);

export const storage: KeyValueStorage = {
  setItem: async (key, value, kind = "local") => storeOf(kind).setItem(key, value),
  getItem: async (key, kind = "local") => storeOf(kind).getItem(key),
  removeItem: async (key, kind = "local") => storeOf(kind).removeItem(key),
};

interface Entry {
  key: string;
  index: number;
  url: string | null;
  /** False for what stood before a reload; going there would start the app anew. */
  sameDocument: boolean;
}

/** Older browsers don't have it. */
interface Navigation {
  currentEntry: Entry;
  entries: () => Entry[];
  traverseTo: (key: string) => void;
}

const ARRIVES_WITHIN_MS = 1000;

/** Takes the browser back to its last visit of the home tab; false when it doesn't get there. */
export async function returnToHomeEntry(): Promise<boolean> {
  const { navigation } = window as { navigation?: Navigation };
  const home = navigation
    ?.entries()
    .slice(0, navigation.currentEntry.index + 1)
    .findLast(({ url, sameDocument }) => sameDocument && url && new URL(url).pathname === "/home");
  if (!navigation || !home) return false;
  if (home.index === navigation.currentEntry.index) return true;
  return new Promise((resolve) => {
    // The router hears of the step first.
    window.addEventListener("popstate", () => resolve(true), { once: true });
    setTimeout(() => resolve(false), ARRIVES_WITHIN_MS);
    navigation.traverseTo(home.key);
  });
}

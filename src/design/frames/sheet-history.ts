import { takeTurns } from "@/core/browser-history";

/**
 * In the browser, "back" closes an open sheet instead of leaving the page. While sheets are open the browser stands
 * on one extra history entry with the page's own address; closing the sheet steps back from it.
 *
 * Stepping back takes the browser a moment. Without care, a screen that closes its sheet and navigates at once would
 * lose the new page to that step, so the history's own operations pass through here and wait or make up for the entry.
 */
interface OpenSheet {
  id: number;
  close: () => void;
}

let lastId = 0;
/** The sheet that "back" closes: the one opened last. */
let sheet: OpenSheet | null = null;
let onExtraEntry = false;
/** The page's address, with the query changes made while a sheet is open. */
let address = "";
let pendingClose: ReturnType<typeof setTimeout> | undefined;
let steppingBack: ReturnType<typeof setTimeout> | undefined;
let held: (() => void)[] = [];
let browser: Pick<History, "pushState" | "replaceState" | "go"> | undefined;

const currentAddress = () => location.pathname + location.search + location.hash;
const pathOf = (url: string | URL) => new URL(url, location.href).pathname;

/** Called when a sheet is presented; returns the id to close it with. */
export function openWebSheet(close: () => void): number {
  const history = (browser ??= takeOverHistory());
  clearTimeout(pendingClose);
  sheet = { id: ++lastId, close };
  inTurn(() => {
    if (onExtraEntry) return;
    onExtraEntry = true;
    address = currentAddress();
    history.pushState({ ...window.history.state, __sheet: 1 }, "", address);
  });
  return lastId;
}

/** Called when the app closes a sheet, and when one is dismissed or unmounted. */
export function closeWebSheet(id?: number) {
  if (!sheet || (id !== undefined && id !== sheet.id)) return;
  sheet = null;
  // Another sheet may be presented within this tick; it takes the entry over.
  clearTimeout(pendingClose);
  pendingClose = setTimeout(() => inTurn(() => onExtraEntry && stepBack()));
}

function takeOverHistory() {
  const { history } = window;
  const original = {
    pushState: history.pushState.bind(history),
    replaceState: history.replaceState.bind(history),
    go: history.go.bind(history),
  };

  // A new page takes the extra entry's place.
  history.pushState = (...entry) =>
    inTurn(() => {
      if (onExtraEntry) original.replaceState(...entry);
      else original.pushState(...entry);
      leaveExtraEntry();
    });

  history.replaceState = (...entry) =>
    inTurn(() => {
      const url = entry[2];
      if (onExtraEntry && url && pathOf(url) !== location.pathname) {
        stepBack();
        held.unshift(() => original.replaceState(...entry));
      } else {
        original.replaceState(...entry);
        address = currentAddress();
      }
    });

  history.go = (steps = 0) =>
    inTurn(() => {
      original.go(onExtraEntry && steps < 0 ? steps - 1 : steps);
      if (steps < 0) leaveExtraEntry();
    });

  // Who steps back past the extra entry takes it along.
  takeTurns((action) =>
    inTurn(() => {
      clearTimeout(pendingClose);
      leaveExtraEntry();
      action();
    }),
  );

  // Set this way it comes ahead of the router's listener: public/index.html keeps the place.
  window.onpopstate = onPop;
  return original;
}

function inTurn(action: () => void) {
  if (steppingBack) held.push(action);
  else action();
}

function leaveExtraEntry() {
  onExtraEntry = false;
  sheet = null;
}

function stepBack() {
  leaveExtraEntry();
  // Should the browser not report the step, navigation must not wait for ever.
  steppingBack = setTimeout(steppedBack, 500);
  browser?.go(-1);
}

function steppedBack() {
  clearTimeout(steppingBack);
  steppingBack = undefined;
  const actions = held;
  held = [];
  actions.forEach(inTurn);
}

function onPop(event: PopStateEvent) {
  const samePage = pathOf(address) === location.pathname;
  if (steppingBack) {
    event.stopImmediatePropagation();
    restoreAddress();
    steppedBack();
  } else if (onExtraEntry && samePage) {
    event.stopImmediatePropagation();
    const closing = sheet;
    leaveExtraEntry();
    restoreAddress();
    closing?.close();
  } else if (event.state?.__sheet && samePage) {
    // "Forward" to the entry of a sheet that has long been closed.
    event.stopImmediatePropagation();
    stepBack();
  } else {
    leaveExtraEntry();
  }
}

function restoreAddress() {
  if (currentAddress() !== address && pathOf(address) === location.pathname) {
    browser?.replaceState(window.history.state, "", address);
  }
}

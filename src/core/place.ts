import { usePathname } from "expo-router";
import { NavigationContext } from "expo-router/react-navigation";
import { createContext, useContext, useEffect, useEffectEvent, useId, useRef } from "react";
import { create } from "zustand";
import { endPress } from "./press-rest";
import { toastService } from "./toast";

/** One opening of a sheet. */
interface SheetVisit {
  sheetId: string;
  closedByHand: boolean;
}

interface Place {
  path: string;
  /** The last one is in front. */
  sheets: SheetVisit[];
}

/** Where the customer stands. */
const usePlace = create<Place>(() => ({ path: "", sheets: [] }));
// A page, a sheet, or what a sheet has covered has come to lie under the finger.
usePlace.subscribe(endPress);

/** Tells whether the customer still is where they were; a sheet that the app itself has closed doesn't count. */
type StandsHere = () => boolean;

/** Whether a page is still there: to the router it is the same as one that a link has put in its place. */
export const PageStands = createContext({ current: true });

/** For a component: whether its screen is in front, whatever has become of a sheet. */
export function useIsInFront(): StandsHere {
  // Not `use`: the React Compiler takes that for no hook, and would leave this function new at each render.
  const navigation = useContext(NavigationContext);
  const page = useContext(PageStands);
  return () => page.current && navigation?.isFocused() !== false;
}

/** For what lies over its own screen, and must not lie over the next one: a link may open that at any moment. */
export function useWhenCovered(leave: () => void) {
  const navigation = useContext(NavigationContext);
  const onBlur = useEffectEvent(leave);
  useEffect(() => navigation?.addListener("blur", () => onBlur()), [navigation]);
}

/** The same for what belongs to no screen. */
export function useWhenPathChanges(leave: () => void) {
  const onChange = useEffectEvent(leave);
  useEffect(() => {
    return usePlace.subscribe(({ path }, before) => {
      if (path !== before.path) onChange();
    });
  }, []);
}

/** Asked of the visit itself, as the React Compiler would else keep the answer of a former one. */
const isClosedByHand = (visit: SheetVisit | undefined) => visit?.closedByHand;

/** For a component: "here" is its screen, and the sheet that is in front when it draws its buttons. */
export function useStandsHere(): StandsHere {
  const isInFront = useIsInFront();
  const sheet = usePlace(({ sheets }) => sheets.at(-1));
  return () => isInFront() && !isClosedByHand(sheet);
}

/** For everything else: "here" is where the customer stands now, so ask at the press itself. */
export function markPlace(): StandsHere {
  const { path, sheets } = usePlace.getState();
  return () => path === usePlace.getState().path && !sheets.at(-1)?.closedByHand;
}

export const isSheetOpen = () => usePlace.getState().sheets.length > 0;
export const useIsSheetOpen = () => usePlace(({ sheets }) => sheets.length > 0);
/** A sheet that slides away is open no longer, and uncovers the one below it. */
export const useIsFrontSheet = (sheetId: string) => usePlace(({ sheets }) => sheets.at(-1)?.sheetId === sheetId);

const OPENS_WITHIN_MS = 1000;

/** Waits until a screen that the app has just opened is in front. */
export function arrival(isThere: (path: string) => boolean): Promise<void> {
  return new Promise((resolve) => {
    const check = ({ path }: Place) => {
      if (!isThere(path)) return;
      stop();
      resolve();
    };
    const stop = usePlace.subscribe(check);
    check(usePlace.getState());
    setTimeout(() => {
      stop();
      resolve();
    }, OPENS_WITHIN_MS);
  });
}

/** Follows the customer from screen to screen; the root mounts it once. */
export function usePlaceHost() {
  const path = usePathname();
  useEffect(() => usePlace.setState({ path }), [path]);
}

/** What a sheet tells of itself. */
export function useSheetVisit() {
  const sheetId = useId();
  const visit = useRef<SheetVisit>(undefined);
  const end = () => usePlace.setState(({ sheets }) => ({ sheets: sheets.filter((sheet) => sheet !== visit.current) }));
  useEffect(() => end, []);
  return {
    sheetId,
    begin: () => {
      if (usePlace.getState().sheets.some((sheet) => sheet === visit.current)) return;
      // What failed before no longer matters, and would lie over the sheet.
      toastService.hideError();
      const next = { sheetId, closedByHand: false };
      visit.current = next;
      usePlace.setState(({ sheets }) => ({ sheets: [...sheets, next] }));
    },
    /** By hand: the customer turns away from whatever runs in it. */
    end: ({ byHand = false } = {}) => {
      if (visit.current) visit.current.closedByHand = byHand;
      end();
    },
  };
}

import { asString, isUnreadable, listOf, type Reader } from "@/core/format/records";

/** Text that is worded here when the server sends none; one that it sends empty stays empty. */
export const textOr = (fallback: string) => (value: unknown) => asString(value, fallback);

/** A list that is empty where the server sends none. */
export const orNone =
  <T>(read: Reader<T[]>) =>
  (value: unknown): T[] =>
    read(value) ?? [];

export const anyOf = <T>(read: Reader<T>) => orNone(listOf(read));

/** Leaves out what it can read but the app can't use. */
export const only =
  <T>(read: Reader<T>, isUsable: (found: T) => boolean): Reader<T> =>
  (value) => {
    const found = read(value);
    return found !== undefined && isUsable(found) ? found : undefined;
  };

/** Leaves out of a list what has nothing to show. Unlike what can't be read, that may be all of it. */
export const filled =
  <T>(read: Reader<T[]>, isFilled: (item: T) => boolean) =>
  (value: unknown): T[] => {
    const list = read(value) ?? [];
    return isUnreadable(list) ? list : list.filter(isFilled);
  };

/** A list without which its owner isn't shown either. */
export const someOf = <T>(read: Reader<T>) => only(anyOf(read), ({ length }) => length > 0);

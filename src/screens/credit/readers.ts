import { asString, parseArray, type Reader } from "@/core/format/records";

/** Text that is worded here when the server sends none; one that it sends empty stays empty. */
export const textOr = (fallback: string) => (value: unknown) => asString(value, fallback);

/** A list that is empty where the server sends none. */
export const anyOf =
  <T>(read: Reader<T>) =>
  (value: unknown): T[] =>
    parseArray(value, read);

/** Leaves out what it can read but the app can't use. */
export const only =
  <T>(read: Reader<T>, isUsable: (found: T) => boolean): Reader<T> =>
  (value) => {
    const found = read(value);
    return found !== undefined && isUsable(found) ? found : undefined;
  };

/** A list without which its owner isn't shown either. */
export const someOf = <T>(read: Reader<T>) => only(anyOf(read), ({ length }) => length > 0);

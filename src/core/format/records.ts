import { plainNumber } from "./numbers";

/** Lenient readers for records from the server whose shape isn't sure. */

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

/** Lists that came longer than they were read, with their first length. */
const sentLengths = new WeakMap<readonly unknown[], number>();

/** How many items the server sent in a list, also those that were left out. */
export const sentLength = (list: readonly unknown[]) => sentLengths.get(list) ?? list.length;

function shortened<T>(list: T[], sent: readonly unknown[]): T[] {
  if (list.length < sentLength(sent)) sentLengths.set(list, sentLength(sent));
  return list;
}

/** Entries came, but none that could be read: what the list holds isn't known, and it is anything but empty. */
export const isUnreadable = (value: unknown): boolean =>
  Array.isArray(value) && value.length === 0 && sentLength(value) > 0;

/**
 * An answer without its `null`s, at every depth: what is missing is always `undefined`, which defaults like `= []`
 * catch, and a list holds no gaps.
 */
export function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return shortened(value.filter((item) => item !== null).map(withoutNulls), value);
  if (!isRecord(value)) return value;
  const members = Object.entries(value).filter(([, member]) => member !== null);
  return Object.fromEntries(members.map(([key, member]) => [key, withoutNulls(member)]));
}

export function asArray(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}

export function asString(value: unknown, fallback = ""): string {
  if (typeof value === "string") return value;
  return typeof value === "number" ? String(value) : fallback;
}

/** Names something of the bank's. Some servers send numbers for it, and then refuse a text in their place. */
export type Id = string | number;

/** An id that goes back to the bank as it came. A route makes a text of it: compare with one by `String(id)`. */
export function asId(value: unknown): Id | undefined {
  return typeof value === "number" ? value : asOptionalString(value);
}

export function asOptionalString(value: unknown): string | undefined {
  return typeof value === "string" && value ? value : undefined;
}

/** Date and time, as text or as milliseconds. */
export function asMoment(value: unknown): string | number | undefined {
  return typeof value === "number" ? value : asOptionalString(value);
}

export function asOptionalNumber(value: unknown): number | undefined {
  const number = typeof value === "string" && value.trim() ? Number(plainNumber(value)) : value;
  return typeof number === "number" && Number.isFinite(number) ? number : undefined;
}

export function asNumber(value: unknown, fallback = 0): number {
  return asOptionalNumber(value) ?? fallback;
}

export function asOptionalBoolean(value: unknown): boolean | undefined {
  return typeof value === "boolean" ? value : undefined;
}

export function asBoolean(value: unknown, fallback = false): boolean {
  return asOptionalBoolean(value) ?? fallback;
}

/** The items of a list, each read by `parse`; what it can't read is left out. */
export function parseArray<T>(value: unknown, parse: (item: unknown) => T | null | undefined): T[] {
  return asArray(value)
    .map((item) => parse(item))
    .filter((item) => item != null);
}

/** Takes what it understands from a value of the server, and gives nothing when that is nothing. */
export type Reader<T = unknown> = (value: unknown) => T | undefined;

/** What a reader gives. */
export type Read<R extends Reader> = NonNullable<ReturnType<R>>;

type Fields = Record<string, Reader>;
type SureKey<F extends Fields> = { [Key in keyof F]: undefined extends ReturnType<F[Key]> ? never : Key }[keyof F];
type RecordOf<F extends Fields, Sure extends keyof F> = Plain<
  { [Key in Sure]: Read<F[Key]> } & { [Key in Exclude<keyof F, Sure>]?: Read<F[Key]> }
>;
type Plain<T> = { [Key in keyof T]: T[Key] };

/** Reads a record field by field; without one of the `needed` fields, or with an unreadable list, there is no record. */
export function recordOf<F extends Fields, Needed extends keyof F & string = never>(fields: F, ...needed: Needed[]) {
  return (value: unknown): RecordOf<F, SureKey<F> | Needed> | undefined => {
    if (!isRecord(value)) return undefined;
    const members = Object.entries(fields).map(([key, read]) => [key, read(value[key])]);
    if (members.some(([, member]) => isUnreadable(member))) return undefined;
    const record = Object.fromEntries(members.filter(([, member]) => member !== undefined));
    return needed.every((key) => record[key] !== undefined && record[key] !== "") ? record : undefined;
  };
}

/** For a record that the server leaves out when it has nothing to say in it. */
export const orEmpty =
  <T>(read: Reader<T>): Reader<T> =>
  (value) =>
    read(value ?? {});

/** For an answer that matters less than the change it answers: when it says nothing, the change is done all the same. */
export const orNull =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value) =>
    read(value) ?? null;

/** For a record that was asked for by its id: the answer needn't repeat that. */
export const named =
  <T>(id: string, read: Reader<T>): Reader<T> =>
  (value) =>
    read(isRecord(value) ? { ...value, id } : value);

/** Reads a record whose keys the server chooses. */
export function mapOf<T>(read: Reader<T>) {
  return (value: unknown): Record<string, T | undefined> | undefined =>
    isRecord(value) ? Object.fromEntries(Object.entries(value).map(([key, member]) => [key, read(member)])) : undefined;
}

/** Reads a list; an item that can't be read costs that item only, and a list without any other its record. */
export function listOf<T>(read: Reader<T>) {
  const readItem: Reader<T> = (value) => {
    const item = read(value);
    return isUnreadable(item) ? undefined : item;
  };
  return (value: unknown): T[] | undefined =>
    Array.isArray(value) ? shortened(parseArray(value, readItem), value) : undefined;
}

/** Reads a list that its record can do without, such as badges or suggestions. */
export function extrasOf<T>(read: Reader<T>) {
  return (value: unknown): T[] | undefined => (Array.isArray(value) ? parseArray(value, read) : undefined);
}

export function oneOf<Option extends string>(...options: readonly Option[]) {
  return (value: unknown): Option | undefined => options.find((option) => option === value);
}

/** A sum or a quantity: a number stays one, a text is one that `Number` reads, in which a large sum keeps its last digits. */
export function asFigure(value: unknown): number | string | undefined {
  return typeof value === "string" && asOptionalNumber(value) !== undefined
    ? plainNumber(value)
    : asOptionalNumber(value);
}

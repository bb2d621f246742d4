import { formattedFullDate } from "./dates";

/** A day's name stands above what happened on it. */
type DayRow<Item> = string | Item;

interface Dated {
  time: number;
  day: string;
}

/** Long lists are sorted anew with each page, and on a phone it takes long to write a date. */
const known = new WeakMap<object, Dated>();

function dated<Item extends object>(item: Item, momentOf: (item: Item) => string | number | undefined): Dated {
  const moment = momentOf(item);
  const facts = known.get(item) ?? { time: new Date(moment ?? 0).getTime() || 0, day: formattedFullDate(moment) };
  known.set(item, facts);
  return facts;
}

/** Newest first, under the days of Tehran; what happened at the same moment keeps its order. */
export function groupByDay<Item extends object>(
  items: readonly Item[],
  momentOf: (item: Item) => string | number | undefined,
): DayRow<Item>[] {
  const sorted = items.map((item) => ({ item, ...dated(item, momentOf) })).sort((a, b) => b.time - a.time);
  return sorted.flatMap(({ item, day }, at) => (day && day !== sorted[at - 1]?.day ? [day, item] : [item]));
}

export const DAY_MS = 86_400_000;

const persian = new Intl.DateTimeFormat("en-US-u-ca-persian-nu-latn", {
  year: "numeric",
  month: "2-digit",
  day: "2-digit",
  timeZone: "Asia/Tehran",
});

/** 14030105: the Persian day in Tehran, as the app writes it. */
function dayOf(moment: Date): string {
  const parts = new Map(persian.formatToParts(moment).map(({ type, value }) => [type, value]));
  return ["year", "month", "day"].map((part) => parts.get(part as Intl.DateTimeFormatPartTypes)).join("");
}

/** Whether a list that was asked for from `fromDate` to `toDate`, both included, holds that moment. */
export function isAskedFor(query: URLSearchParams, moment: Date): boolean {
  const [from, to] = [query.get("fromDate"), query.get("toDate")];
  if (!from && !to) return true;
  const day = dayOf(moment);
  return (!from || day >= from) && (!to || day <= to);
}

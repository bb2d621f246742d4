import type { ChatRecord } from "./api";
import { historyItems } from "./history-items";

const NOW = Date.parse("2027-01-01T12:00:00+03:30");
const at = (id: string, createdAt: string, title?: string, modifiedAt?: string) =>
  ({ id, createdAt, title, modifiedAt, status: "OPEN" }) as ChatRecord;

const chats = [
  at("lost", "روزی روزگاری", "کارت"),
  at("old", "2026-11-25T08:00:00Z", "قبض گاز ۲"),
  at("today", "2026-10-01T08:00:00Z", "کارت هدیه", "2027-01-01T07:00:00Z"),
  at("untitled", "2027-01-01T06:00:00Z", " "),
  at("old", "2027-01-01T08:00:00Z", "تکراری"),
  // A clock ahead of ours: it reads like the week before, above today.
  at("ahead", "2027-01-03T08:00:00Z", "آینده"),
  at("week", "2026-12-29T08:00:00Z", "هفته"),
];
const shown = (search: string) =>
  historyItems(chats, search, NOW).map((item) => (item.kind === "chat" ? item.chat.id : item.title));

test("lists each chat once, the newest first, under the headings of their days", () => {
  const items = shown("");
  expect(items).toEqual([
    "هفتهٔ گذشته",
    "ahead",
    "امروز",
    "today",
    "untitled",
    "هفتهٔ گذشته",
    "week",
    "آذر ۱۴۰۵",
    "old",
    "بدون تاریخ",
    "lost",
  ]);
  const keys = historyItems(chats, "", NOW).map(({ key }) => key);
  expect(new Set(keys).size).toBe(items.length);
});

test.each([
  ["كارت  هديه", ["امروز", "today"]],
  ["گاز 2", ["آذر ۱۴۰۵", "old"]],
  ["بدون عنوان", ["امروز", "untitled"]],
  ["تکراری", []],
])("a search for “%s” finds %j", (search, found) => expect(shown(search)).toEqual(found));

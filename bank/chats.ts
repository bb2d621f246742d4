/*
 * Creates assistant chats, appends messages to them and prepares the histories the demo customers
 * start with. `openChat` makes an empty chat, and `write` adds to it and moves its modification
 * time along. The seeding goes through these same two functions with times in the past, so old
 * chats have the same shape as new ones.
 */
import type { ChatMessageRecord, ChatMessageRole, ChatRecord } from "@/screens/assistant/api";
import { formattedDate, formattedTime } from "@/core/format/dates";
import { fa2en } from "@/core/format/numbers";
import { randomUUID } from "node:crypto";
import type { Bank } from "./bank";

export interface Chat extends ChatRecord {
  /** Oldest first. */
  messages: ChatMessageRecord[];
}

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export function write(chat: Chat, role: ChatMessageRole, message: string, at = Date.now()): ChatMessageRecord {
  const persianDate = `${formattedDate(at, { year: "numeric" })} ${fa2en(formattedTime(at))}`;
  const written = { id: randomUUID(), message, role, type: "PLAIN_TEXT" as const, persianDate };
  chat.messages.push(written);
  // Takes the time of the latest call, not the latest time, so messages must be written in order.
  // A chat without messages has no such time from here.
  chat.modifiedAt = new Date(at).toISOString();
  return written;
}

export function openChat(at = Date.now(), more?: Partial<ChatRecord>): Chat {
  // Spread last, so `more` can replace the random id with a fixed one such as "long".
  return { id: randomUUID(), status: "OPEN", createdAt: new Date(at).toISOString(), messages: [], ...more };
}

const talk: [question: string, answer: string][] = [
  ["سقف انتقال روزانه من چقدر است؟", "سقف انتقال روزانه شما ۲۰۰ میلیون تومان است."],
  [
    "پایا کی به حساب واریز می‌شود؟",
    "در روزهای کاری، هر چند ساعت یک بار.\nIBAN را پیش از ارسال بررسی کنید.\nپایا در روزهای تعطیل انجام نمی‌شود.",
  ],
  [
    "رمز دوم کارتم را فراموش کرده‌ام.",
    "در صفحهٔ کارت از «موارد بیشتر» به «تنظیمات رمز کارت» و «تغییر رمز دوم» بروید و «رمز دوم کارت خود را فراموش کرده‌ام» را انتخاب کنید.",
  ],
  ["کارمزد کارت به کارت چقدر است؟", "۹۰۰ تومان."],
  [
    "می‌خواهم برای سفر پول کنار بگذارم. بهتر است از کیف پول استفاده کنم یا صندوق سرمایه‌گذاری؟",
    "اگر پول را تا یک ماه دیگر لازم دارید، کیف پول ساده‌تر است. برای زمان بیشتر، صندوق درآمد ثابت سود روزشمار دارد و هر روز می‌توانید واحدهایتان را بفروشید.",
  ],
];

/** A chat of `count` messages, the last one written at that time. */
function oldChat(title: string | undefined, lastAt: number, count: number, more?: Partial<ChatRecord>): Chat {
  // Messages lie ten minutes apart: four of them fall 30, 20, 10 and 0 minutes before `lastAt`. A
  // thousand reach back almost seven days.
  const times = Array.from({ length: count }, (_, at) => lastAt - (count - 1 - at) * 10 * 60_000);
  const chat = openChat(times[0], { title, ...more });
  times.forEach((time, at) => {
    // Two messages share a pair, and the five pairs repeat: messages 10 and 11 use the first
    // again.
    const [question, reply] = talk[Math.floor(at / 2) % talk.length] ?? ["", ""];
    write(chat, at % 2 === 0 ? "USER" : "ASSISTANT", at % 2 === 0 ? question : reply, time);
  });
  return chat;
}

/** For the first customer more than one page of chats, among them one of a thousand messages; for the third none. */
export function seedChats({ customers }: Bank): Map<string, Chat[]> {
  const now = Date.now();
  const [first, second] = customers;
  const topics = ["انتقال پایا", "رمز کارت", "وام ازدواج", "قبض تلفن", "کارت هدیه", "صندوق سرمایه‌گذاری", "خرید طلا"];
  const many = [
    // Of today, also just after midnight.
    oldChat("سقف انتقال روزانه", now, 4),
    oldChat("برنامهٔ پس‌انداز", now - 3 * HOUR, 1000, { id: "long" }),
    openChat(now - 4 * HOUR, { id: "empty" }),
    oldChat("شکایت از کارمزد", now - DAY, 6, { id: "closed", status: "CLOSED" }),
    oldChat(undefined, now - 2 * DAY, 2, { id: "untitled" }),
    oldChat("پرسش دربارهٔ کارت‌های هواداری، زمان ارسال و نشانی تحویل آن در شهرهای دیگر", now - 4 * DAY, 2),
    ...Array.from({ length: 45 }, (_, at) =>
      oldChat(`${topics[at % topics.length]} ${(at + 1).toLocaleString("fa-IR")}`, now - (5 + at * 9) * DAY, 2),
    ),
  ];
  // The third customer has no entry at all, rather than an empty list.
  return new Map([
    [first?.userId ?? "", many],
    [second?.userId ?? "", [oldChat("رمز کارت", now - DAY, 2)]],
  ]);
}

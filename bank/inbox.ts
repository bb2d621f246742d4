/*
 * Makes up each customer's dialogs with the bank and tracks how far they have been read. The phone
 * number decides which set is built, on first use, and Inbox then holds it in memory under the
 * user id. A caller gets a dialog from find and hands it to read, which returns a page and moves
 * the seen mark forward. list derives the unread count from that same mark.
 */
import type { DialogMessage, NotificationDialog } from "@/core/notifications/api";
import type { Customer } from "./customers";
import { DAY_MS } from "./days";

interface Dialog {
  id: string;
  title: string;
  description?: string;
  messages: DialogMessage[];
  /** How many of the messages have been given out, oldest first. */
  seen: number;
}

const day = new Intl.DateTimeFormat("fa-IR", { day: "numeric", month: "long", timeZone: "Asia/Tehran" });

/** Each text names its message's number, so that nobody has to count. */
function dialog(
  { count, unread = 0, ...sender }: { id: string; title: string; description?: string; count: number; unread?: number },
  ...texts: string[]
): Dialog {
  // Ids count up from 1, so message n sits at index n - 1, and list and read rely on that. The
  // last message bears today's date, each earlier one a day less.
  const messages = Array.from({ length: count }, (_, at) => ({
    id: String(at + 1),
    text: `پیام ${(at + 1).toLocaleString("fa-IR")}: ${texts[at % texts.length]}`,
    persianDate: day.format(Date.now() - (count - 1 - at) * DAY_MS),
  }));
  // 75 messages with 45 unread start with seen at 30.
  return { ...sender, messages, seen: count - unread };
}

const SHORT = "ساعت کاری پشتیبانی تیکسابانک تغییر کرد.";
const LONG =
  "انتقال‌های پایا در روزهای تعطیل ثبت می‌شوند و در نخستین چرخهٔ روز کاری بعد به حساب مقصد می‌رسند. برای انتقال‌های فوری از کارت به کارت یا انتقال داخلی استفاده کنید.";
const LINES =
  "نگهداری از رمزها:\n• رمز و کد یکبارمصرف را به هیچ‌کس نگویید.\n• نشانی درگاه را پیش از پرداخت بخوانید.\n• پیام‌های ناشناس را باز نکنید.";

function dialogsFor(customer: Customer): Dialog[] {
  const news = { id: "news", title: "اطلاعیه‌های تیکسابانک", description: "پیام‌های رسمی بانک" };
  // Made anew for each customer, because reading changes seen: a shared one would be read for
  // everybody at once.
  const welcome = dialog({ id: "welcome", title: "تیکسابانک", count: 1, unread: 1 }, "به تیکسابانک خوش آمدید.");
  switch (customer.phone) {
    case "09120000001":
      return [
        dialog({ ...news, count: 75, unread: 45 }, SHORT, LONG, LINES),
        dialog(
          { id: "security", title: "هشدارهای امنیتی ورود و تراکنش‌های حساب شما", count: 180, unread: 150 },
          "ورود به حساب شما از یک دستگاه تازه انجام شد.",
          LONG,
          SHORT,
          LINES,
        ),
        dialog({ id: "club", title: "باشگاه مشتریان", description: "امتیازها و جایزه‌ها", count: 60 }, SHORT, LONG),
        dialog({ id: "support", title: "پشتیبانی", count: 5, unread: 3 }, "درخواست شما بررسی شد."),
        welcome,
        dialog({ id: "empty", title: "نظرسنجی", count: 0 }),
      ];
    case "09120000002":
      return Array.from({ length: 45 }, (_, at) =>
        dialog({ id: `branch-${at + 1}`, title: `شعبهٔ ${(at + 1).toLocaleString("fa-IR")}`, count: 3 }, SHORT),
      );
    case "09120000003":
      return [];
    default:
      return [welcome];
  }
}

/** The bank's messages to its customers. What was given out counts as read. */
export class Inbox {
  private dialogs = new Map<string, Dialog[]>();

  private of(customer: Customer): Dialog[] {
    const known = this.dialogs.get(customer.userId) ?? dialogsFor(customer);
    this.dialogs.set(customer.userId, known);
    return known;
  }

  find(customer: Customer, id: string | undefined) {
    return this.of(customer).find((one) => one.id === id);
  }

  list(customer: Customer): NotificationDialog[] {
    // At seen 0 the index is -1, which finds nothing, so no last seen message is given.
    return this.of(customer).map(({ id, title, messages, seen }) => ({
      id,
      title,
      profileImageAsBase64: undefined,
      unreadCount: messages.length - seen,
      lastDialogMessage: messages.at(-1),
      lastSeenMessage: messages[seen - 1],
    }));
  }

  /** What follows a message ("ASC"), or what leads up to it, newest first ("DESC"). */
  read(dialog: Dialog, { from, order, limit }: { from: string; order: string; limit: number }): DialogMessage[] {
    const { messages } = dialog;
    // Ids are compared as numbers, since as text "10" comes before "9". From 31 with a limit of
    // 20, ASC gives 32 to 51, and DESC takes the end of what lies before: 11 to 30.
    const page =
      order === "ASC"
        ? messages.filter(({ id }) => Number(id) > Number(from)).slice(0, limit)
        : messages.filter(({ id }) => from === "" || Number(id) < Number(from)).slice(-limit);
    // The highest id given out is also the number of messages up to it, so skipped older ones
    // count as read too. Paging back never lowers the mark, and an empty page leaves it alone.
    dialog.seen = Math.max(dialog.seen, ...page.map(({ id }) => Number(id)));
    return order === "ASC" ? page : page.reverse();
  }
}

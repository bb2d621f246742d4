import type * as api from "@/core/notifications/api";
import { randomUUID } from "node:crypto";
import { Refusal, type Router } from "../http";

const NOTIFICATIONS = "/gw/v1/notifications";

const messages: api.DialogMessage[] = Array.from({ length: 45 }, (_, at) => ({
  id: String(at + 1),
  text: `اطلاعیه شماره ${(at + 1).toLocaleString("fa-IR")}: تغییر ساعت کاری پشتیبانی تیکسابانک.`,
  persianDate: "۱۱ دی ۱۴۰۵",
}));

/** Messages of the bank: the inbox, and the stream that says a new one has come. */
export function notifications(router: Router) {
  const streamTokens = new Set<string>();
  const dialog = {
    id: "news",
    title: "اطلاعیه‌های تیکسابانک",
    profileImageAsBase64: "",
    unreadCount: 3,
    lastDialogMessage: messages[messages.length - 1],
    lastSeenMessage: { id: "42" },
  } satisfies api.NotificationDialog;

  router.on<typeof api.getNotificationToken>("POST", `${NOTIFICATIONS}/token`, ({ customer }) => {
    // With characters that an address changes when nobody encodes them.
    const token = `${customer.userId}+/=${randomUUID()}`;
    streamTokens.add(token);
    return token;
  });

  router.on("GET", `${NOTIFICATIONS}/connect`, ({ query, response }) => {
    if (!streamTokens.has(query.get("token") ?? ""))
      throw new Refusal("نشانی پیام‌ها معتبر نیست.", 401, "UNAUTHORIZED");
    response.writeHead(200, {
      "content-type": "text/event-stream",
      "cache-control": "no-cache",
      "access-control-allow-origin": "*",
    });
    response.write(": open\n\n");
  });

  router.on("POST", `${NOTIFICATIONS}/push-token`, () => null);

  router.on<typeof api.getDialogs>("GET", `${NOTIFICATIONS}/dialogs`, ({ query, customer }) =>
    customer && Number(query.get("offset")) === 0 ? [dialog] : [],
  );
  router.on<typeof api.getDialogUnreadStatus>("GET", `${NOTIFICATIONS}/dialogs/unread-status`, () => ({
    unreadCount: dialog.unreadCount,
  }));
  router.on<typeof api.getDialogDetails>("GET", `${NOTIFICATIONS}/dialogs/[id]/peer`, () => ({
    name: dialog.title,
    description: "پیام‌های رسمی بانک",
    profileImageAsBase64: "",
  }));

  router.on<typeof api.getMessagesDialog>("GET", `${NOTIFICATIONS}/dialogs/[id]/messages`, ({ query }) => {
    const limit = Number(query.get("limit") ?? 20);
    const anchor = Number(query.get("fromMessageId") || messages.length + 1);
    const newer = query.get("sortOrder") === "ASC";
    const page = newer
      ? messages.filter((message) => Number(message.id) > anchor).slice(0, limit)
      : messages
          .filter((message) => Number(message.id) < anchor)
          .slice(-limit)
          .reverse();
    return { messages: page };
  });
}

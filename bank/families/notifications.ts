/*
 * Serves the customer's dialogs and opens the event stream for messages. A client first posts for
 * a token, then connects with it in the query; the set of handed out tokens is what links the two
 * calls. The dialog routes all read from one inbox, and those for a single dialog find it through
 * a shared lookup.
 */
import type * as api from "@/core/notifications/api";
import { randomUUID } from "node:crypto";
import type { Customer } from "../customers";
import { Refusal, type Router } from "../http";
import { Inbox } from "../inbox";

const NOTIFICATIONS = "/gw/v1/notifications";

/** Messages of the bank: the inbox, and the stream that says a new one has come. */
export function notifications(router: Router) {
  const streamTokens = new Set<string>();
  const inbox = new Inbox();
  // Searches with the customer as well as the id, and turns a dialog that is not found into a 404,
  // so callers need no check of their own.
  const dialogOf = ({ customer, params }: { customer: Customer; params: Record<string, string> }) => {
    const dialog = inbox.find(customer, params.id);
    if (!dialog) throw new Refusal("این گفتگو پیدا نشد.", 404, "NOT_FOUND");
    return dialog;
  };

  router.on<typeof api.getNotificationToken>("POST", `${NOTIFICATIONS}/token`, ({ customer }) => {
    // With characters that an address changes when nobody encodes them.
    const token = `${customer.userId}+/=${randomUUID()}`;
    // Must be stored before it is returned, since the stream accepts only tokens from this set.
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
    // A line that starts with a colon is a comment in an event stream: it sends the headers on
    // their way without raising an event in the app.
    response.write(": open\n\n");
  });

  router.on("POST", `${NOTIFICATIONS}/push-token`, () => null);

  router.on<typeof api.getDialogs>("GET", `${NOTIFICATIONS}/dialogs`, ({ query, customer }) => {
    // A missing offset is null, which becomes 0. Offset 20 with limit 10 gives the dialogs at 20
    // to 29.
    const offset = Number(query.get("offset"));
    return inbox.list(customer).slice(offset, offset + Number(query.get("limit") ?? 20));
  });
  router.on<typeof api.getDialogUnreadStatus>("GET", `${NOTIFICATIONS}/dialogs/unread-status`, ({ customer }) => ({
    unreadCount: inbox.list(customer).reduce((sum, { unreadCount = 0 }) => sum + unreadCount, 0),
  }));
  router.on<typeof api.getDialogDetails>("GET", `${NOTIFICATIONS}/dialogs/[id]/peer`, (call) => {
    const { title, description } = dialogOf(call);
    return { name: title, description, profileImageAsBase64: undefined };
  });
  router.on<typeof api.getMessagesDialog>("GET", `${NOTIFICATIONS}/dialogs/[id]/messages`, (call) => ({
    messages: inbox.read(dialogOf(call), {
      from: call.query.get("fromMessageId") ?? "",
      order: call.query.get("sortOrder") ?? "ASC",
      limit: Number(call.query.get("limit") ?? 20),
    }),
  }));
}

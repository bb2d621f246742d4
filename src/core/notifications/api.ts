import { getApiBaseUrl } from "@/core/api/base-url";
import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asOptionalNumber, asOptionalString, asString, listOf, type Read, recordOf } from "@/core/format/records";
import { type EventStreamHandlers, openEventStream } from "./event-source";

/** A thread of messages from the bank. Dates come as the text to show, pictures as image data. */
const notificationDialog = recordOf(
  {
    id: asString,
    title: asString,
    profileImageAsBase64: asOptionalString,
    unreadCount: asOptionalNumber,
    lastDialogMessage: recordOf({ text: asString, persianDate: asString }),
    lastSeenMessage: recordOf({ id: asString }, "id"),
  },
  "id",
);
export type NotificationDialog = Read<typeof notificationDialog>;

const dialogMessage = recordOf({ id: asString, text: asString, persianDate: asString }, "id");
export type DialogMessage = Read<typeof dialogMessage>;

const dialogPeer = recordOf({
  name: asString,
  description: asOptionalString,
  profileImageAsBase64: asOptionalString,
});
export type DialogPeerRecord = Read<typeof dialogPeer>;

/** "ASC" asks for what is newer than a message, "DESC" for what is older, newest first. */
export type SortOrderType = "ASC" | "DESC";

export interface PushTokenRegistration {
  deviceModel: string;
  osType: "android";
  appVersion: string;
  osVersion: string;
  token: string;
  tokenType: PushTokenType;
  appSandbox: boolean;
}

export type PushTokenType = "FCM" | "APNS" | "WEB";

/** Gives the token that opens the notification stream. */
export function getNotificationToken() {
  return apiClient.post<string>("/gw/v1/notifications/token", undefined, { skipErrorToast: true });
}

/** Opens the stream of live notices; it stands apart from the client, without its headers. */
export function notificationsConnect(token: string, handlers: EventStreamHandlers) {
  const url = `${getApiBaseUrl()}/gw/v1/notifications/connect?token=${encodeURIComponent(token)}`;
  return openEventStream(url, handlers);
}

export function getDialogs(params: { offset: number; limit: number }) {
  return apiClient.get("/gw/v1/notifications/dialogs", { params, read: listOf(notificationDialog) });
}

export function getMessagesDialog(
  dialogId: string,
  params: { fromMessageId: string; limit: number; sortOrder: SortOrderType },
) {
  return apiClient.get(`/gw/v1/notifications/dialogs/${pathSegment(dialogId)}/messages`, {
    params,
    read: recordOf({ messages: listOf(dialogMessage) }),
  });
}

export function getDialogDetails(dialogId: string) {
  return apiClient.get(`/gw/v1/notifications/dialogs/${pathSegment(dialogId)}/peer`, { read: dialogPeer });
}

export function getDialogUnreadStatus() {
  return apiClient.get("/gw/v1/notifications/dialogs/unread-status", {
    read: recordOf({ unreadCount: asOptionalNumber }),
  });
}

export function pushNotificationToken(payload: PushTokenRegistration) {
  return apiClient.post("/gw/v1/notifications/push-token", payload, { expectsNothing: true });
}

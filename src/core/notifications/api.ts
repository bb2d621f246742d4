import { getApiBaseUrl } from "@/core/api/base-url";
import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { type EventStreamHandlers, openEventStream } from "./event-source";

/** A thread of messages from the bank. Dates come as the text to show, pictures as image data. */
export interface NotificationDialog {
  id: string;
  title: string;
  profileImageAsBase64?: string;
  unreadCount?: number;
  lastDialogMessage?: { text: string; persianDate: string };
  lastSeenMessage?: { id: string };
}

export interface DialogMessage {
  id: string;
  text: string;
  persianDate: string;
}

export interface DialogPeerRecord {
  name: string;
  description?: string;
  profileImageAsBase64?: string;
}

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
  return apiClient.post<string>("/gw/v1/notifications/token");
}

/** Opens the stream of live notices; it stands apart from the client, without its headers. */
export function notificationsConnect(token: string, handlers: EventStreamHandlers) {
  const url = `${getApiBaseUrl()}/gw/v1/notifications/connect?token=${encodeURIComponent(token)}`;
  return openEventStream(url, handlers);
}

export function getDialogs(params: { offset: number; limit: number }) {
  return apiClient.get<NotificationDialog[]>("/gw/v1/notifications/dialogs", { params });
}

export function getMessagesDialog(
  dialogId: string,
  params: { fromMessageId: string; limit: number; sortOrder: SortOrderType },
) {
  return apiClient.get<{ messages: DialogMessage[] }>(
    `/gw/v1/notifications/dialogs/${pathSegment(dialogId)}/messages`,
    { params },
  );
}

export function getDialogDetails(dialogId: string) {
  return apiClient.get<DialogPeerRecord>(`/gw/v1/notifications/dialogs/${pathSegment(dialogId)}/peer`);
}

export function getDialogUnreadStatus() {
  return apiClient.get<{ unreadCount: number }>("/gw/v1/notifications/dialogs/unread-status");
}

export function pushNotificationToken(payload: PushTokenRegistration) {
  return apiClient.post("/gw/v1/notifications/push-token", payload, { expectsNothing: true });
}

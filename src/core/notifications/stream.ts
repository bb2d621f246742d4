import { notificationsConnect } from "./api";
import type { EventStream } from "./event-source";

const OPEN_TIMEOUT_MS = 10_000;

type MessageListener = (message: unknown) => void;
type ConnectionListener = (isConnected: boolean) => void;
type ErrorListener = (error: Error | undefined) => void;

function parseMessage(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return { type: "raw", data: text };
  }
}

/** Owns the one stream of live notices from the bank. A stream that broke off stays until `disconnect`. */
class NotificationStream {
  private eventSource: EventStream | undefined;
  private openTimeout: ReturnType<typeof setTimeout> | undefined;
  private readonly messageListeners = new Set<MessageListener>();
  private readonly connectionListeners = new Set<ConnectionListener>();
  private readonly errorListeners = new Set<ErrorListener>();

  connect(token: string | undefined): void {
    if (this.eventSource || !token) return;
    this.openTimeout = setTimeout(() => this.disconnect(), OPEN_TIMEOUT_MS);
    this.eventSource = notificationsConnect(token, {
      onOpen: () => {
        clearTimeout(this.openTimeout);
        this.notifyConnection(true);
        this.notifyError(undefined);
      },
      onMessage: (text) => this.notifyMessage(parseMessage(text)),
      onError: (error) => {
        this.notifyError(error);
        this.notifyConnection(false);
      },
    });
  }

  disconnect(): void {
    if (!this.eventSource) return;
    clearTimeout(this.openTimeout);
    this.eventSource.close();
    this.eventSource = undefined;
    this.notifyConnection(false);
  }

  isConnected(): boolean {
    return this.eventSource !== undefined;
  }

  /** Returns what ends the subscription. */
  subscribe(onMessage: MessageListener, onConnection: ConnectionListener, onError: ErrorListener): () => void {
    this.messageListeners.add(onMessage);
    this.connectionListeners.add(onConnection);
    this.errorListeners.add(onError);
    return () => {
      this.messageListeners.delete(onMessage);
      this.connectionListeners.delete(onConnection);
      this.errorListeners.delete(onError);
    };
  }

  private notifyMessage(message: unknown): void {
    this.messageListeners.forEach((listener) => listener(message));
  }

  private notifyConnection(isConnected: boolean): void {
    this.connectionListeners.forEach((listener) => listener(isConnected));
  }

  private notifyError(error: Error | undefined): void {
    this.errorListeners.forEach((listener) => listener(error));
  }
}

export const NotificationsService = new NotificationStream();

import { fetch } from "expo/fetch";

export interface EventStreamHandlers {
  onOpen: () => void;
  onMessage: (data: string) => void;
  /** The error says nothing of the address, which holds a token. */
  onError: (error: Error) => void;
}

export interface EventStream {
  close: () => void;
}

/** The phone's counterpart of the browser's EventSource; it doesn't connect again by itself. */
export function openEventStream(url: string, handlers: EventStreamHandlers): EventStream {
  const abort = new AbortController();
  void read(url, abort.signal, handlers).then((reason) => {
    if (!abort.signal.aborted) handlers.onError(new Error(`The notification stream broke off: ${reason}`));
  });
  return { close: () => abort.abort() };
}

/** Reads until the stream ends; gives the reason. */
async function read(url: string, signal: AbortSignal, { onOpen, onMessage }: EventStreamHandlers): Promise<string> {
  try {
    const response = await fetch(url, { headers: { Accept: "text/event-stream" }, signal });
    const reader = response.body?.getReader();
    if (!response.ok || !reader) return `HTTP ${response.status}`;
    onOpen();

    const decoder = new TextDecoder();
    let unread = "";
    for (;;) {
      const { done, value } = await reader.read();
      if (done || signal.aborted) return "closed";
      const events = (unread + decoder.decode(value, { stream: true })).split(/\r?\n\r?\n/);
      unread = events.pop() ?? "";
      events.flatMap((event) => getEventData(event) ?? []).forEach(onMessage);
    }
  } catch {
    return "no connection";
  }
}

function getEventData(event: string): string | undefined {
  const lines = event.split(/\r?\n/).filter((line) => line.startsWith("data:"));
  return lines.length > 0 ? lines.map((line) => line.slice(5).replace(/^ /, "")).join("\n") : undefined;
}

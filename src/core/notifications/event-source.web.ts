import type { EventStream, EventStreamHandlers } from "./event-source";

export function openEventStream(url: string, { onOpen, onMessage, onError }: EventStreamHandlers): EventStream {
  const source = new EventSource(url);
  source.onopen = onOpen;
  source.onmessage = (event) => onMessage(event.data);
  source.onerror = () => onError(new Error("The notification stream broke off"));
  return source;
}

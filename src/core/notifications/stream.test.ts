import { fetch } from "expo/fetch";
import { NotificationsService } from "./stream";

jest.mock("expo/fetch", () => ({ fetch: jest.fn() }));
jest.mock("@/core/api/client", () => ({}));
jest.mock("@/core/api/base-url", () => ({ getApiBaseUrl: () => "https://api.example" }));

/** A stream that gives out these bytes and then stays open. */
function serve(chunks: Uint8Array[], status = 200) {
  const rest = [...chunks];
  const read = () => (rest.length > 0 ? Promise.resolve({ done: false, value: rest.shift() }) : new Promise(() => {}));
  const answer = { ok: status === 200, status, body: { getReader: () => ({ read }) } };
  jest.mocked(fetch).mockResolvedValue(answer as unknown as Awaited<ReturnType<typeof fetch>>);
}

const settle = () => jest.advanceTimersByTimeAsync(0);
const seen = { messages: jest.fn(), connection: jest.fn(), errors: jest.fn() };
let unsubscribe: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  unsubscribe = NotificationsService.subscribe(seen.messages, seen.connection, seen.errors);
});
afterEach(() => {
  unsubscribe();
  NotificationsService.disconnect();
});

test("messages arrive whole, wherever the network cuts them", async () => {
  const bytes = new TextEncoder().encode('data: {"text":"واریز"}\r\n\r\n: ping\n\nevent: x\ndata: سلام\ndata:2\n\n');
  serve(Array.from(bytes, (byte) => Uint8Array.of(byte)));
  NotificationsService.connect("a+b&c");
  await settle();
  expect(jest.mocked(fetch).mock.calls[0]?.[0]).toBe("https://api.example/gw/v1/notifications/connect?token=a%2Bb%26c");
  expect(seen.connection.mock.calls).toEqual([[true]]);
  expect(seen.messages.mock.calls).toEqual([[{ text: "واریز" }], [{ type: "raw", data: "سلام\n2" }]]);
});

test("there is one stream at a time, also after it broke off, until it is closed", async () => {
  serve([], 503);
  NotificationsService.connect("first");
  await settle();
  expect(seen.errors.mock.calls[0]?.[0].message).toMatch("HTTP 503");
  NotificationsService.connect("second");
  expect(fetch).toHaveBeenCalledTimes(1);

  NotificationsService.disconnect();
  serve([]);
  NotificationsService.connect("second");
  await settle();
  // The time-out of the first stream must not reach the second.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(NotificationsService.isConnected()).toBe(true);
  expect(seen.connection.mock.calls).toEqual([[false], [false], [true]]);
});

test("a stream that doesn't open within ten seconds is given up", async () => {
  jest.mocked(fetch).mockReturnValue(new Promise(() => {}));
  NotificationsService.connect("token");
  await jest.advanceTimersByTimeAsync(9_999);
  expect(NotificationsService.isConnected()).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(NotificationsService.isConnected()).toBe(false);
  expect(seen.connection.mock.calls).toEqual([[false]]);
});

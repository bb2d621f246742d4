import { act, renderHook } from "@testing-library/react-native";
import { useVoiceRecorder } from "./recorder";
import * as device from "./recorder-device";

jest.mock("expo-router", () => ({
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

/** A microphone that tells what was done with it; each of its slow answers can be held back. */
const log: string[] = [];
const held = new Map<string, (value?: unknown) => void>();
const step =
  <Answer,>(name: string, answer?: Answer) =>
  async () => {
    if (held.has(name)) await new Promise((resolve) => held.set(name, resolve));
    log.push(name);
    return answer;
  };
jest.mock("./recorder-device", () => ({
  askForMicrophone: jest.fn(),
  prepareRecorder: jest.fn(),
  record: jest.fn(),
  listen: jest.fn(),
  finishRecording: jest.fn(),
  discardRecording: jest.fn(),
  deleteRecording: jest.fn(),
}));
const hold = (name: string) => held.set(name, () => undefined);
const release = (name: string) => {
  const go = held.get(name);
  held.delete(name);
  return act(async () => go?.());
};

beforeEach(() => {
  log.length = 0;
  held.clear();
  jest.mocked(device.askForMicrophone).mockImplementation(step("ask", true) as () => Promise<boolean>);
  jest.mocked(device.prepareRecorder).mockImplementation(step("prepare"));
  jest.mocked(device.record).mockImplementation(() => void log.push("record"));
  jest.mocked(device.listen).mockReturnValue({ durationMillis: 100, metering: -30 });
  jest.mocked(device.finishRecording).mockImplementation(step("finish", "file:1") as () => Promise<string>);
  jest.mocked(device.discardRecording).mockImplementation(step("discard"));
  jest.mocked(device.deleteRecording).mockImplementation((uri) => void log.push(`delete ${uri}`));
});

const recorder = async () => {
  const { result, unmount } = await renderHook(useVoiceRecorder);
  const begin = (name: "start" | "stop" | "cancel") => act(async () => void result.current[name]());
  return { result, unmount, begin };
};

test("records once for two presses, hears how loud it is, and gives the file", async () => {
  const { result } = await recorder();
  await act(async () => void (await Promise.all([result.current.start(), result.current.start()])));
  expect(result.current).toMatchObject({ phase: "recording", samples: [0.5] });
  const files = await act(() => Promise.all([result.current.stop(), result.current.stop()]));
  expect(files).toEqual(["file:1", undefined]);
  expect(result.current.phase).toBe("idle");
  expect(log).toEqual(["ask", "prepare", "record", "finish"]);
});

test.each(["ask", "prepare"])("a recording begun after a cancelled one lives, with “%s” still open", async (slow) => {
  const { result, begin } = await recorder();
  hold(slow);
  await begin("start");
  await begin("cancel");
  expect(result.current.phase).toBe("idle");
  await begin("start");
  await release(slow);
  expect(result.current.phase).toBe("recording");
  expect(log.slice(log.indexOf("discard"))).toEqual(["discard", "ask", "prepare", "record"]);
  expect(log.filter((entry) => entry === "record")).toHaveLength(1);
});

test("a cancelled stop deletes its file and leaves the next recording alone", async () => {
  const { result, begin } = await recorder();
  await begin("start");
  hold("finish");
  await begin("stop");
  await begin("cancel");
  await begin("start");
  await release("finish");
  expect(result.current.phase).toBe("recording");
  expect(log).toEqual(["ask", "prepare", "record", "finish", "delete file:1", "discard", "ask", "prepare", "record"]);
});

test("leaving the screen discards what was recorded", async () => {
  const { unmount, begin } = await recorder();
  await begin("start");
  await unmount();
  await act(async () => undefined);
  expect(log.at(-1)).toBe("discard");
});

test("says why nothing was recorded", async () => {
  const { result, begin } = await recorder();
  jest.mocked(device.askForMicrophone).mockResolvedValueOnce(false);
  await begin("start");
  expect(result.current).toMatchObject({ phase: "idle", error: expect.stringContaining("دسترسی میکروفون") });
  jest.mocked(device.prepareRecorder).mockRejectedValueOnce(new Error());
  await begin("start");
  expect(result.current).toMatchObject({ phase: "idle", error: expect.stringContaining("ضبط صدا شروع نشد") });
  await begin("start");
  expect(result.current).toMatchObject({ phase: "recording", error: "" });
});

import {
  acquireWebRecorderStream,
  clearWebRecorderPendingStream,
  openRecorderStream,
  parkRecorderStream,
  setWebRecorderPendingStream,
  takeWebRecorderPendingStream,
} from "./recorder-stream.web";

const mockReport = jest.fn();
jest.mock("@/core/crash-reports", () => ({ reportException: (...report: unknown[]) => mockReport(...report) }));

function makeStream({ hasMicrophone = true } = {}) {
  const track = { stop: jest.fn() };
  return { getTracks: () => [track], getAudioTracks: () => (hasMicrophone ? [track] : []), stop: track.stop };
}
type FakeStream = ReturnType<typeof makeStream>;
const asStream = (stream: FakeStream) => stream as unknown as MediaStream;

const getUserMedia = jest.fn();
const facingModes = () =>
  getUserMedia.mock.calls.map(([{ video }]) => video.facingMode?.ideal ?? video.facingMode?.exact ?? "any");

beforeEach(() => {
  jest.resetAllMocks();
  Object.assign(window, { isSecureContext: true });
  Object.defineProperty(navigator, "mediaDevices", { value: { getUserMedia }, configurable: true });
});

test("a refused camera is asked for in nine ways and reported once, until the customer tries again", async () => {
  getUserMedia.mockRejectedValue(new Error("refused"));
  await parkRecorderStream("back");
  await expect(openRecorderStream("back")).rejects.toThrow("refused");
  expect(facingModes()).toEqual([...Array(5).fill("environment"), ...Array(3).fill("user"), "any"]);
  expect(mockReport).toHaveBeenCalledTimes(1);

  const stream = makeStream();
  getUserMedia.mockResolvedValue(stream);
  expect(await openRecorderStream("back")).toBe(stream);
});

test("a stream without a microphone ends, and the next one counts", async () => {
  const [silent, good] = [makeStream({ hasMicrophone: false }), makeStream()];
  getUserMedia.mockResolvedValueOnce(silent).mockResolvedValueOnce(good);
  expect(await acquireWebRecorderStream("front")).toBe(good);
  expect(facingModes()).toEqual(["user", "user"]);
  expect(silent.stop).toHaveBeenCalled();
  expect(good.stop).not.toHaveBeenCalled();
});

test("no camera stays on that nobody takes", () => {
  const [replaced, ofOtherCamera, taken, left] = [makeStream(), makeStream(), makeStream(), makeStream()];
  setWebRecorderPendingStream(asStream(replaced), "front");
  setWebRecorderPendingStream(asStream(ofOtherCamera), "front");
  expect(takeWebRecorderPendingStream("back")).toBeUndefined();
  setWebRecorderPendingStream(asStream(taken), "front");
  expect(takeWebRecorderPendingStream("front")).toBe(taken);
  setWebRecorderPendingStream(asStream(left), "front");
  clearWebRecorderPendingStream();
  clearWebRecorderPendingStream();
  expect([replaced, ofOtherCamera, taken, left].map(({ stop }) => stop.mock.calls.length)).toEqual([1, 1, 0, 1]);
});

import { reportException } from "@/core/crash-reports";
import type { Facing } from "./recorder-stream";

const SIZE = { width: { ideal: 1280, max: 1920 }, height: { ideal: 720, max: 1080 } };

/** From the best picture to any at all: browsers refuse what they can't give, some also what they could. */
function attemptsFor(facing: Facing): MediaStreamConstraints[] {
  const [wanted, other] = facing === "front" ? ["user", "environment"] : ["environment", "user"];
  const videos: (MediaTrackConstraints | true)[] = [
    { facingMode: { ideal: wanted }, ...SIZE, frameRate: { ideal: 30, max: 30 } },
    { facingMode: { ideal: wanted }, ...SIZE },
    { facingMode: { ideal: wanted } },
    { facingMode: { exact: wanted }, ...SIZE },
    { facingMode: { exact: wanted } },
    { facingMode: { ideal: other } },
    { facingMode: { ideal: other } },
    { facingMode: { exact: other } },
    true,
  ];
  return videos.map((video) => ({ audio: true, video }));
}

export const stopStream = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

async function requestStream(constraints: MediaStreamConstraints): Promise<MediaStream> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  if (stream.getAudioTracks().length > 0) return stream;
  stopStream(stream);
  throw new DOMException("Microphone track is required", "NotFoundError");
}

/** Camera and microphone for a recording. */
export async function acquireWebRecorderStream(facing: Facing): Promise<MediaStream> {
  if (!navigator.mediaDevices?.getUserMedia) {
    throw new DOMException("getUserMedia is not available", "NotSupportedError");
  }
  if (!window.isSecureContext) throw new DOMException("Camera requires HTTPS", "SecurityError");

  const attempts = attemptsFor(facing);
  let lastError: unknown;
  for (const constraints of attempts) {
    try {
      return await requestStream(constraints);
    } catch (error) {
      lastError = error;
    }
  }
  reportException(lastError, {
    tags: { module: "web-recorder", operation: "acquire-stream" },
    extra: { facing, attemptsCount: attempts.length, attempts },
  });
  throw lastError;
}

/** Waits here for the recorder's view, which opens after it. */
let pending: { stream: MediaStream; facing: Facing } | undefined;
/** Waits in its place when there is none: asked once more at once, the browser would refuse once more. */
let refusal: { reason: unknown } | undefined;

export function setWebRecorderPendingStream(stream: MediaStream, facing: Facing) {
  clearWebRecorderPendingStream();
  pending = { stream, facing };
}

/** Hands the stream over; one of the other camera is of no use and ends. */
export function takeWebRecorderPendingStream(facing: Facing): MediaStream | undefined {
  if (pending?.facing !== facing) {
    clearWebRecorderPendingStream();
    return undefined;
  }
  const { stream } = pending;
  pending = undefined;
  return stream;
}

/** The camera's light stays on as long as anybody holds its stream. */
export function clearWebRecorderPendingStream() {
  if (pending) stopStream(pending.stream);
  pending = refusal = undefined;
}

/** Without a stream the recorder opens all the same, and says what is missing. */
export async function parkRecorderStream(facing: Facing) {
  try {
    setWebRecorderPendingStream(await acquireWebRecorderStream(facing), facing);
  } catch (reason) {
    refusal = { reason };
  }
}

/** For the recorder's view: what waits for it, or else what the browser gives now. */
export async function openRecorderStream(facing: Facing): Promise<MediaStream> {
  const refused = refusal;
  refusal = undefined;
  if (refused) throw refused.reason;
  return takeWebRecorderPendingStream(facing) ?? acquireWebRecorderStream(facing);
}

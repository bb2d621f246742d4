/** The browser asks for the microphone when its stream opens, so the stream stays open from the question on. */
let stream: MediaStream | undefined;
let recorder: MediaRecorder | undefined;
let meter: { context: AudioContext; analyser: AnalyserNode } | undefined;
let startedAt = 0;

export async function askForMicrophone() {
  try {
    stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    return true;
  } catch (error) {
    if (error instanceof DOMException && ["NotAllowedError", "SecurityError"].includes(error.name)) return false;
    throw error;
  }
}

export async function prepareRecorder() {
  if (!stream) throw new Error("The microphone is closed.");
  recorder = new MediaRecorder(stream);
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  context.createMediaStreamSource(stream).connect(analyser);
  meter = { context, analyser };
}

export function record() {
  recorder?.start();
  startedAt = Date.now();
}

export function listen() {
  return { durationMillis: Date.now() - startedAt, metering: loudness() };
}

/** Decibels relative to full scale. */
function loudness(): number | undefined {
  if (!meter) return undefined;
  const wave = new Float32Array(meter.analyser.fftSize);
  meter.analyser.getFloatTimeDomainData(wave);
  const power = wave.reduce((sum, value) => sum + value * value, 0) / wave.length;
  return 10 * Math.log10(power);
}

export async function finishRecording(): Promise<string> {
  try {
    const recording = await new Promise<Blob>((resolve, reject) => {
      if (recorder?.state !== "recording") throw new Error("Nothing was recorded.");
      recorder.ondataavailable = ({ data }) => resolve(data);
      recorder.onerror = () => reject(new Error("The recorder failed."));
      recorder.stop();
    });
    if (recording.size === 0) throw new Error("The recording is empty.");
    return URL.createObjectURL(recording);
  } finally {
    await discardRecording();
  }
}

/** Leaves the microphone, whatever was begun with it. */
export async function discardRecording() {
  stream?.getTracks().forEach((track) => track.stop());
  void meter?.context.close();
  stream = recorder = meter = undefined;
}

export const deleteRecording = (uri: string) => URL.revokeObjectURL(uri);

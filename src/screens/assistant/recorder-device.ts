import {
  AudioModule,
  type AudioRecorder,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from "expo-audio";
import { File } from "expo-file-system";

const OPTIONS = { ...RecordingPresets.HIGH_QUALITY, isMeteringEnabled: true };

/** Only while something is being recorded. */
let recorder: AudioRecorder | undefined;

export const askForMicrophone = async () => (await requestRecordingPermissionsAsync()).granted;

export async function prepareRecorder() {
  await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
  recorder = new AudioModule.AudioRecorder(OPTIONS);
  await recorder.prepareToRecordAsync(OPTIONS);
}

export const record = () => recorder?.record();

/** `metering` is in decibels relative to full scale. */
export function listen(): { durationMillis: number; metering?: number } {
  return recorder?.getStatus() ?? { durationMillis: 0 };
}

/** Gives the address of the recording. */
export async function finishRecording(): Promise<string> {
  const uri = await close();
  // Android keeps the file of a recording that was too short to hold anything.
  if (uri && new File(uri).size) return uri;
  if (uri) deleteRecording(uri);
  throw new Error("Nothing was recorded.");
}

/** Leaves the microphone, whatever was begun with it. */
export async function discardRecording() {
  const uri = await close();
  if (uri) deleteRecording(uri);
}

async function close() {
  const closed = recorder;
  recorder = undefined;
  const uri = closed?.uri;
  try {
    await closed?.stop();
    return uri;
  } catch (error) {
    if (uri) deleteRecording(uri);
    throw error;
  } finally {
    closed?.release();
    await setAudioModeAsync({ allowsRecording: false }).catch(() => undefined);
  }
}

export function deleteRecording(uri: string) {
  try {
    new File(uri).delete();
  } catch {
    // It is gone already.
  }
}

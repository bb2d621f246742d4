import { useImperativeHandle, useRef } from "react";
import { openRecorderStream } from "@/capture/recorder-stream.web";
import type { RecorderProps } from "./Recorder";
import { StreamVideo } from "./StreamVideo.web";

/** The first one that the browser can write; else it takes one of its own. */
const findType = () => ["video/mp4", "video/webm"].find((type) => MediaRecorder.isTypeSupported(type));

export function Recorder({ ref, videoBitrate, ...props }: RecorderProps) {
  const video = useRef<HTMLVideoElement>(null);
  const recorder = useRef<MediaRecorder>(undefined);
  const stop = () => {
    if (recorder.current?.state === "recording") recorder.current.stop();
  };

  useImperativeHandle(ref, () => ({
    record: async () => {
      const recording = await new Promise<Blob>((resolve, reject) => {
        const stream = video.current?.srcObject;
        if (!(stream instanceof MediaStream)) throw new Error("The camera has closed.");
        const started = new MediaRecorder(stream, { mimeType: findType(), videoBitsPerSecond: videoBitrate });
        started.ondataavailable = ({ data }) => resolve(data);
        started.onerror = () => reject(new Error("The recorder failed."));
        started.start();
        recorder.current = started;
      });
      if (recording.size === 0) throw new Error("The video is empty.");
      // The names of the codecs would go into the data URI, which ends its type at a comma.
      const [mimeType = ""] = recording.type.split(";");
      return { uri: URL.createObjectURL(recording.slice(0, recording.size, mimeType)), mimeType };
    },
    stop,
  }));
  return <StreamVideo {...props} ref={video} openStream={openRecorderStream} />;
}

import { shrink, type ShrinkJob } from "./shrink";

export type ShrinkResult = { picture: Blob } | { error: string };

self.onmessage = async ({ data }: MessageEvent<ShrinkJob>) => {
  const answer = (result: ShrinkResult) => self.postMessage(result);
  try {
    answer({ picture: await shrink(data) });
  } catch (error) {
    answer({ error: String(error) });
  }
};

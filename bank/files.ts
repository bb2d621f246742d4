/*
 * Holds uploaded pictures and videos in memory as data URIs. `keep` gives an id, which later steps
 * pass to `check` or `read`.
 */
import { randomUUID } from "node:crypto";
import type { Customer } from "./customers";
import { Refusal } from "./http";

const MAX_BYTES = 20 * 1024 * 1024;

/** Pictures and videos that customers have sent, for whatever they do next. */
export class Files {
  private kept = new Map<string, { owner: Customer; type: string; dataUri: string }>();

  keep(owner: Customer, dataUri: string): string {
    // For "data:video/webm;codecs=vp9;base64,AAAA" the type is "video/webm" and the data "AAAA".
    // Other media types and empty data do not match, which leaves `type` undefined.
    const [, type, data = ""] = /^data:((?:image|video)\/[\w.+-]+)[^,]*;base64,(.+)$/s.exec(dataUri) ?? [];
    if (!type) throw new Refusal("این فایل خوانا نیست.", 400, "UNREADABLE_FILE");
    // Four base64 characters carry three bytes, so the size is known without decoding: 4,000,000
    // characters count as 3,000,000 bytes.
    if (data.length * 0.75 > MAX_BYTES) throw new Refusal("حجم فایل زیاد است.", 413, "FILE_TOO_LARGE");
    const id = randomUUID();
    this.kept.set(id, { owner, type, dataUri });
    return id;
  }

  read(id = "") {
    return this.kept.get(id)?.dataUri;
  }

  check(owner: Customer, id: string, type: "image" | "video") {
    const file = this.kept.get(id);
    // Owners are compared as objects, not by id. An unknown id, another's file and the wrong type
    // all get the same refusal.
    if (file?.owner !== owner || !file.type.startsWith(type)) {
      throw new Refusal("فایل فرستاده‌شده پیدا نشد. دوباره بفرستید.", 400, "FILE_NOT_FOUND");
    }
  }
}

import { readFile, stat } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants } from "node:zlib";
import { send } from "./http";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".ico": "image/x-icon",
  ".ttf": "font/ttf",
  ".woff2": "font/woff2",
};

const compressed = new Map<string, Promise<Buffer>>();

/** Each file is compressed once and kept, under its path and time of change. */
function compress(file: string, changed: number): Promise<Buffer> {
  const key = `${file}:${changed}`;
  const known = compressed.get(key);
  if (known) return known;
  const made = readFile(file).then((content) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  );
  compressed.set(key, made);
  return made;
}

/** Hands out the built site as any web server may: whatever has no file gets the index page, a file that is gone too. */
export async function serveFile(site: string, path: string, request: IncomingMessage, response: ServerResponse) {
  const wanted = join(site, normalize(decodeURI(path)));
  const found = wanted.startsWith(site) ? await stat(wanted).catch(() => undefined) : undefined;
  const file = found?.isFile() ? wanted : join(site, "index.html");
  const type = types[extname(file)] ?? "application/octet-stream";
  const headers = { "cache-control": file.includes("/_expo/") ? "public, max-age=31536000, immutable" : "no-cache" };
  const packed = /text|json|svg/.test(type) && String(request.headers["accept-encoding"]).includes("br");
  const changed = (found ?? (await stat(file))).mtimeMs;
  const body = packed ? await compress(file, changed) : await readFile(file);
  send(response, 200, body, type, packed ? { ...headers, "content-encoding": "br", vary: "accept-encoding" } : headers);
}

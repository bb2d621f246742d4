import type { IncomingMessage, ServerResponse } from "node:http";
import type { Id } from "@/core/format/records";
import type { Unsent } from "@/core/api/client";
import type { Customer } from "./customers";

/** A refusal that the customer can read. */
export class Refusal extends Error {
  constructor(
    readonly detail: string,
    readonly status = 400,
    readonly code = "REFUSED",
  ) {
    super(detail);
  }
}

/** An answer with a sentence for the customer, shown as a success toast. */
export class Reply<Data> {
  constructor(
    readonly data: Data,
    readonly detail: string,
  ) {}
}

/** An answer outside the envelope: the gateway's address, a picture, a page. */
export class Raw {
  constructor(
    readonly body: string | Buffer,
    readonly type = "text/plain; charset=utf-8",
  ) {}
}

type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

interface Call<Body = unknown> {
  /** Bracketed parts of the path, decoded. */
  params: Record<string, string>;
  query: URLSearchParams;
  body: Body;
  headers: IncomingMessage["headers"];
  /** The origin that the caller reached the bank by. */
  origin: string;
  /** Whoever is signed in. To read it refuses a caller without a session, so open endpoints leave it alone. */
  readonly customer: Customer;
  /** For the rare handler that answers by itself. */
  response: ServerResponse;
}

type ApiFunction = (...args: never[]) => Promise<unknown> | Unsent;
/** The app gives every id back as it came; this bank names everything by texts. */
type TextIds<Sent> = unknown extends Sent
  ? Sent
  : [Id] extends [Sent]
    ? string
    : Sent extends object
      ? { [Key in keyof Sent]: TextIds<Sent[Key]> }
      : Sent;
/** The body that an API function of the app sends. */
type Sent<Api extends ApiFunction> = Parameters<Api>[0] extends { payload: infer Payload } ? TextIds<Payload> : unknown;
/** The payload that it reads from the answer. */
type Answered<Api extends ApiFunction> =
  Awaited<ReturnType<Api>> extends { data: { data: infer Data } } | Unsent<infer Data> ? Data : unknown;

type Answer<Data> = Data | Reply<Data> | Raw;
type Handler<Body, Data> = (call: Call<Body>) => Answer<Data> | Promise<Answer<Data>>;

interface Route {
  method: Method;
  pattern: RegExp;
  /** How much of the path has no brackets. */
  fixedLength: number;
  handler: Handler<unknown, unknown>;
}

export class Router {
  private routes: Route[] = [];

  /**
   * `path` may hold bracketed parts: `/banking/wallet/[id]`. Fixed parts win over bracketed ones. A route is typed by
   * the app's own API function, `on<typeof api.getWalletById>(…)`, so that no field can drift between the two.
   */
  on<Api extends ApiFunction = ApiFunction>(method: Method, path: string, handler: Handler<Sent<Api>, Answered<Api>>) {
    const pattern = new RegExp(`^${path.replaceAll(/\[(\w+)\]/g, "(?<$1>[^/]+)")}$`);
    const fixedLength = path.replaceAll(/\[\w+\]/g, "").length;
    this.routes.push({ method, pattern, fixedLength, handler: handler as Handler<unknown, unknown> });
    this.routes.sort((a, b) => b.fixedLength - a.fixedLength);
  }

  find(method: string, path: string) {
    for (const route of this.routes) {
      const match = route.method === method ? route.pattern.exec(path) : null;
      if (match) {
        const params = Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]);
        return { handler: route.handler, params: Object.fromEntries(params) as Record<string, string> };
      }
    }
    return undefined;
  }
}

/** The part of a list that a call asks for: `limit` items, after the one that `lastId` names. */
export function pageOf<Item extends { id: Id }>(items: Item[], query: URLSearchParams): Item[] {
  const start = items.findIndex(({ id }) => String(id) === query.get("lastId")) + 1;
  return items.slice(start, start + Number(query.get("limit") ?? 10));
}

export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const text = Buffer.concat(chunks).toString("utf8");
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal("درخواست خوانا نیست.", 400, "BAD_REQUEST");
  }
}

export function send(response: ServerResponse, status: number, body: string | Buffer, type: string, headers = {}) {
  response.writeHead(status, { "content-type": type, ...headers });
  response.end(body);
}

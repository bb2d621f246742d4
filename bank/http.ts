import type { IncomingMessage, ServerResponse } from "node:http";

/** What the bank answers: the envelope of every JSON body under /gw/v1/. */
export interface Envelope<Data = unknown> {
  success: boolean;
  status: number;
  detail?: string;
  code?: string;
  data: Data;
}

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
    readonly body: string,
    readonly type = "text/plain; charset=utf-8",
  ) {}
}

export type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

export interface Call<Body, Session> {
  /** Bracketed parts of the path, decoded. */
  params: Record<string, string>;
  query: URLSearchParams;
  body: Body;
  headers: IncomingMessage["headers"];
  /** The origin that the caller reached the bank by. */
  origin: string;
  session: Session;
  request: IncomingMessage;
  response: ServerResponse;
}

/** A handler that writes to `response` itself returns this. */
export const HANDLED = Symbol("handled");

type Answer<Data> = Data | Reply<Data> | Raw | typeof HANDLED;
export type Handler<Body, Data, Session> = (call: Call<Body, Session>) => Answer<Data> | Promise<Answer<Data>>;

interface Route<Session> {
  method: Method;
  pattern: RegExp;
  fixed: number;
  handler: Handler<unknown, unknown, Session>;
}

export class Router<Session> {
  private routes: Route<Session>[] = [];

  /** `path` may hold bracketed parts: `/banking/wallet/[id]`. Fixed parts win over bracketed ones. */
  on<Body = Record<string, never>, Data = unknown>(method: Method, path: string, handler: Handler<Body, Data, Session>) {
    const pattern = new RegExp(`^${path.replaceAll(/\[(\w+)\]/g, "(?<$1>[^/]+)")}$`);
    const fixed = path.replaceAll(/\[\w+\]/g, "").length;
    this.routes.push({ method, pattern, fixed, handler: handler as Handler<unknown, unknown, Session> });
    this.routes.sort((a, b) => b.fixed - a.fixed);
  }

  find(method: string | undefined, path: string) {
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

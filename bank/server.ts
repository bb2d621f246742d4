import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { setTimeout as wait } from "node:timers/promises";
import { Bank, type BankOptions } from "./bank";
import type { Customer } from "./customers";
import { families } from "./families";
import { TestDesk } from "./faults";
import { HANDLED, Raw, readBody, Refusal, Reply, Router, send, type Call, type Envelope } from "./http";
import { serveFile } from "./static";

/** Reads the customer only when asked, so that open endpoints need no session. */
export interface Session {
  readonly customer: Customer;
}

export type BankRouter = Router<Session>;

interface ServerOptions extends BankOptions {
  /** 0 takes any free port. */
  port?: number;
  /** The built web app, handed out beside the bank. */
  site?: string;
}

const CORS = {
  "access-control-allow-origin": "*",
  "access-control-allow-headers": "authorization, content-type, x-device-type, x-version, x-store",
  "access-control-allow-methods": "GET, POST, PUT, PATCH, DELETE",
  "access-control-max-age": "600",
};

function envelope(status: number, body: Partial<Envelope>): string {
  return JSON.stringify({ success: status < 400, status, data: null, ...body });
}

export class BankServer {
  bank: Bank;
  desk = new TestDesk();
  private router: BankRouter;
  private server = createServer((request, response) => void this.answer(request, response));

  constructor(private options: ServerOptions = {}) {
    [this.bank, this.router] = this.fresh();
  }

  private fresh(): [Bank, BankRouter] {
    const bank = new Bank(this.options);
    const router: BankRouter = new Router();
    for (const family of families) family(router, bank);
    return [bank, router];
  }

  /** A new day: seeded customers, no sessions, no planned faults. */
  reset() {
    [this.bank, this.router] = this.fresh();
    this.desk = new TestDesk();
  }

  async start(): Promise<string> {
    await new Promise<void>((resolve, reject) => {
      this.server.once("error", reject).listen(this.options.port ?? 0, "127.0.0.1", resolve);
    });
    return `http://localhost:${(this.server.address() as AddressInfo).port}`;
  }

  async stop() {
    this.server.closeAllConnections();
    await new Promise((resolve) => this.server.close(resolve));
  }

  private async answer(request: IncomingMessage, response: ServerResponse) {
    const origin = `http://${request.headers.host ?? "localhost"}`;
    const url = new URL(request.url ?? "/", origin);
    const method = request.method ?? "GET";
    const route = this.router.find(method, url.pathname);
    if (method === "OPTIONS") return send(response, 204, "", "text/plain", CORS);
    if (!route && !url.pathname.startsWith("/gw/") && this.options.site) {
      return serveFile(this.options.site, url.pathname, request, response);
    }
    const json = (status: number, body: Partial<Envelope>) =>
      send(response, status, envelope(status, body), "application/json; charset=utf-8", CORS);
    try {
      const body = await readBody(request);
      this.desk.seen.push({ method, path: url.pathname, query: url.search, headers: request.headers, body });
      const fault = this.desk.take(method, url.pathname);
      if (fault?.delay) await wait(fault.delay);
      if (fault?.drop) return request.socket.destroy();
      if (fault?.status || fault?.body !== undefined) {
        const status = fault.status ?? 200;
        return typeof fault.body === "string"
          ? send(response, status, fault.body, "text/plain; charset=utf-8", CORS)
          : json(status, (fault.body as Partial<Envelope> | undefined) ?? { detail: "خطای سرور" });
      }
      if (!route) throw new Refusal("این خدمت هنوز در دسترس نیست.", 404, "NOT_FOUND");
      const { bank } = this;
      const call: Call<unknown, Session> = {
        params: route.params,
        query: url.searchParams,
        body,
        headers: request.headers,
        origin,
        session: {
          get customer() {
            return bank.session(request.headers.authorization);
          },
        },
        request,
        response,
      };
      const result = await route.handler(call);
      if (result === HANDLED) return;
      if (result instanceof Raw) return send(response, 200, result.body, result.type, CORS);
      if (result instanceof Reply) return json(200, { data: result.data, detail: result.detail });
      return json(200, { data: result ?? null });
    } catch (error) {
      if (error instanceof Refusal) return json(error.status, { detail: error.detail, code: error.code });
      console.error(error);
      return json(500, { detail: "خطای سرور", code: "SERVER_ERROR" });
    }
  }
}

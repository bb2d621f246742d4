import type { ApiEnvelope } from "@/core/api/client";

/** What a test wants of the next answers of a path: late, failed, refused or odd. */
export interface Fault {
  method?: string;
  /** The path letter for letter, without its query. */
  path: string;
  /** Milliseconds to wait before answering. */
  delay?: number;
  /** Answer this status, with `body` when it is given. */
  status?: number;
  body?: string | Partial<ApiEnvelope>;
  /** Close the connection without an answer. */
  drop?: boolean;
  /** How many answers it spoils; 1 unless said. */
  times?: number;
}

interface SeenRequest {
  method: string;
  path: string;
  query: string;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
}

/** The test's hands on the bank: planned faults, and which requests came. */
export class TestDesk {
  readonly seen: SeenRequest[] = [];
  private faults: (Fault & { times: number })[] = [];

  /** What it gives ends the fault before its time. */
  plan(fault: Fault): () => void {
    const planned = { times: 1, ...fault };
    this.faults.push(planned);
    return () => {
      this.faults = this.faults.filter((one) => one !== planned);
    };
  }

  take(method: string, path: string): Fault | undefined {
    const fault = this.faults.find((one) => one.path === path && (!one.method || one.method === method));
    if (fault && --fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1);
    return fault;
  }

  requests(method: string, path: string): SeenRequest[] {
    return this.seen.filter((request) => request.method === method && request.path === path);
  }
}

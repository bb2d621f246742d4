import type { ApiEnvelope } from "@/core/api/client";

/**
 * What comes between a customer and what the bank has done for them: the answer gets lost; a gateway has waited in vain
 * and says so; the answer is held back until the test lets it go. With "slow" the work itself waits until then.
 */
export type Trouble = "lost" | "timeout" | "late" | "slow";

/** What a test wants of the next answers of a path: late, failed, refused or odd. */
export interface Fault {
  method?: string;
  /** The path, or its end; a query after it must be part of the request's. */
  path: string;
  trouble?: Trouble;
  /** Milliseconds to wait before answering. */
  delay?: number;
  /** Answer this status without doing anything, with `body` when it is given. */
  status?: number;
  body?: string | Partial<ApiEnvelope>;
  /** The line breaks before the bank has done anything. */
  drop?: boolean;
  /** How many answers it spoils; 1 unless said. */
  times?: number;
}

export interface PlannedFault extends Fault {
  times: number;
  /** When the test has ended it. */
  ended: Promise<void>;
}

interface SeenRequest {
  method: string;
  path: string;
  query: string;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
}

/** Whether an address is one that `path` of a fault means. */
export function isMeant(path: string, { pathname, searchParams }: URL): boolean {
  const [end = "", query] = path.split("?");
  const asked = [...new URLSearchParams(query)];
  return pathname.endsWith(end) && asked.every(([name, value]) => searchParams.get(name) === value);
}

/** The test's hands on the bank: planned faults, and which requests came. */
export class TestDesk {
  readonly seen: SeenRequest[] = [];
  private faults: PlannedFault[] = [];

  /** What it gives ends the fault, before its time or by letting the answer go. */
  plan(fault: Fault): () => void {
    let end = () => {};
    const ended = new Promise<void>((resolve) => (end = resolve));
    const planned = { times: 1, ...fault, ended };
    this.faults.push(planned);
    return () => {
      this.faults = this.faults.filter((one) => one !== planned);
      end();
    };
  }

  /** Notes the request, and gives what is planned for it. */
  receive(url: URL, request: Omit<SeenRequest, "path" | "query">): PlannedFault | undefined {
    this.seen.push({ ...request, path: url.pathname, query: url.search });
    const fault = this.faults.find(({ method, path }) => (!method || method === request.method) && isMeant(path, url));
    if (fault && --fault.times <= 0) this.faults = this.faults.filter((one) => one !== fault);
    return fault;
  }

  requests(method: string, path: string): SeenRequest[] {
    return this.seen.filter((request) => request.method === method && request.path === path);
  }
}

import axios from "axios";
import { DEFAULT_API_HOST, DISCOVERY_SOURCES, IS_PRODUCTION } from "@/core/settings";

const READ_TIMEOUT_MS = 3_000;
const WINDOW_MS = 300;
const LATEST_MS = 2_700;

interface DiscoveryCandidate {
  apiUrl: string;
  iat: number;
}

export function isValidHttpUrl(value: unknown): value is string {
  if (typeof value !== "string" || !value.trim()) return false;
  try {
    return ["http:", "https:"].includes(new URL(value).protocol);
  } catch {
    return false;
  }
}

/** Passwords and tokens travel over https alone; only the stand-in bank on this machine may do without. */
function isTrustedUrl(value: unknown): value is string {
  if (!isValidHttpUrl(value)) return false;
  const { protocol, hostname } = new URL(value);
  return protocol === "https:" || (!IS_PRODUCTION && ["localhost", "127.0.0.1", "[::1]"].includes(hostname));
}

function parseDiscoveryPayload(body: unknown): DiscoveryCandidate | null {
  if (typeof body !== "string" || !body.trim()) return null;
  const { api, iat } = JSON.parse(atob(body.trim()));
  if (!isTrustedUrl(api?.primary) || !Number.isFinite(iat)) return null;
  return { apiUrl: api.primary.replace(/\/$/, ""), iat };
}

async function fetchDiscoveryCandidate(url: string): Promise<DiscoveryCandidate | null> {
  try {
    const response = await axios.get<unknown>(url, {
      params: { date: Date.now() },
      timeout: READ_TIMEOUT_MS,
      responseType: "text",
      transformResponse: (body) => body,
    });
    return parseDiscoveryPayload(response.data);
  } catch {
    return null;
  }
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The newest file that arrives within the window, or else the first one after it. */
async function raceDiscoveryCandidates(urls: string[]): Promise<DiscoveryCandidate | undefined> {
  const arrived: DiscoveryCandidate[] = [];
  let onArrival = () => {};
  const firstArrival = new Promise<void>((resolve) => {
    onArrival = resolve;
  });
  const reads = urls.map(async (url) => {
    const candidate = await fetchDiscoveryCandidate(url);
    if (!candidate) return;
    arrived.push(candidate);
    onArrival();
  });

  await wait(WINDOW_MS);
  if (arrived.length === 0) await Promise.race([firstArrival, wait(LATEST_MS), Promise.all(reads)]);
  return arrived.reduce<DiscoveryCandidate | undefined>(
    (newest, candidate) => (newest && newest.iat >= candidate.iat ? newest : candidate),
    undefined,
  );
}

let baseUrl = DEFAULT_API_HOST;
let discovery: Promise<void> | undefined;
let hasFailed = false;

async function discover(): Promise<void> {
  const urls = DISCOVERY_SOURCES.split(",").map((url) => url.trim());
  const trusted = urls.filter(isTrustedUrl);
  if (trusted.length === 0) return;
  const found = await raceDiscoveryCandidates(trusted);
  if (found) {
    baseUrl = found.apiUrl;
  } else {
    // The app may have started without a network: the next call asks again.
    hasFailed = true;
    discovery = undefined;
  }
}

/** What is known of the address right now, without waiting. */
export const getApiBaseUrl = () => baseUrl;

/**
 * The address of the API, looked up until a file has named one; never fails. Only the first calls wait for it as long as it
 * takes: where every source is blocked, the app must not be slow for good.
 */
export async function resolveApiBaseUrl(): Promise<string> {
  discovery ??= discover();
  await (hasFailed ? Promise.race([discovery, wait(WINDOW_MS)]) : discovery);
  return baseUrl;
}

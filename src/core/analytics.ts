import { isAxiosError } from "axios";
import { requireOptionalNativeModule } from "expo";
import type { AdtraceEvent } from "./analytics-events";
import { useAuthStore } from "./auth-store";
import { ADTRACE_APP_SECRET, ADTRACE_APP_TOKEN, ADTRACE_TOKENS, IS_PRODUCTION } from "./settings";

export * from "./analytics-events";

/** The native half of the attribution service; builds without it trace nothing. */
interface AdtraceModule {
  start(settings: {
    appToken: string;
    environment: "production";
    urlStrategy: "data-residency-ir";
    /** The secret's id and its four numbers. */
    secret?: number[];
  }): void | Promise<void>;
  setPushToken(token: string): void | Promise<void>;
  trackEvent(eventToken: string, parameters: Record<string, string>): void | Promise<void>;
  stop(): void | Promise<void>;
}

type EventParameters = Record<string, string | undefined>;

/** Set once the service has started. */
let adtrace: AdtraceModule | undefined;
let starting: Promise<void> | undefined;
let pendingPushToken: string | undefined;

const eventTokens = new Map(
  ADTRACE_TOKENS.split(",").map((pair) => {
    const [name = "", token = ""] = pair.split(":").map((text) => text.trim());
    return [name, token];
  }),
);

/** Nothing in the app depends on analytics: every failure ends here. */
const quietly = async (run: () => unknown) => {
  try {
    await run();
  } catch {
    // Nobody misses an event.
  }
};

/** Starts the service in production builds; a failed start may be tried again. */
export function initAdtrace(): Promise<void> | undefined {
  if (adtrace || !IS_PRODUCTION || !ADTRACE_APP_TOKEN) return undefined;
  starting ??= quietly(start).finally(() => {
    starting = undefined;
  });
  return starting;
}

async function start() {
  const module = requireOptionalNativeModule<AdtraceModule>("Adtrace");
  if (!module) return;
  const hasSecret = ADTRACE_APP_SECRET.every((number) => /^\d+$/.test(number));
  await module.start({
    appToken: ADTRACE_APP_TOKEN,
    environment: "production",
    urlStrategy: "data-residency-ir",
    secret: hasSecret ? ADTRACE_APP_SECRET.map(Number) : undefined,
  });
  adtrace = module;
  const pushToken = pendingPushToken;
  pendingPushToken = undefined;
  if (pushToken) await module.setPushToken(pushToken);
}

/** Hands over the device's push token, at the latest once the service has started. */
export function setAdtracePushToken(token: string): void {
  if (!token) return;
  if (adtrace) void quietly(() => adtrace?.setPushToken(token));
  else pendingPushToken = token;
}

export async function destroyAdtrace(): Promise<void> {
  await starting;
  const running = adtrace;
  adtrace = undefined;
  pendingPushToken = undefined;
  await quietly(() => running?.stop());
}

/** Reports an event; never fails. Events before the start are lost. */
export async function traceIt(name: AdtraceEvent, params: EventParameters = {}): Promise<void> {
  const token = eventTokens.get(name);
  if (!token) return;
  await starting;
  const { userId } = useAuthStore.getState();
  const entries = Object.entries(userId ? { ...params, user_id: userId } : params);
  const texts = entries.filter(
    (entry): entry is [string, string] => typeof entry[1] === "string" && entry.every(Boolean),
  );
  await quietly(() => adtrace?.trackEvent(token, Object.fromEntries(texts)));
}

/** Reports a failed step with its error code. */
export function traceFail(name: AdtraceEvent, error?: unknown, params: EventParameters = {}): Promise<void> {
  return traceIt(name, { ...params, error_code: resolveAdtraceErrorCode(error, params.error_code) });
}

export function resolveAdtraceErrorCode(error: unknown, explicitCode?: string): string {
  if (explicitCode) return explicitCode;
  if (!isAxiosError<{ code?: unknown } | undefined>(error)) return "UNKNOWN_ERROR";
  const code = error.response?.data?.code;
  if (typeof code === "string" && code.trim()) return code.trim();
  return error.response?.status ? `HTTP_${error.response.status}` : "NETWORK_ERROR";
}

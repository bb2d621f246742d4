import Constants from "expo-constants";
import { isValueInPath } from "./api/path-segment";
import { CRASH_REPORT_DSN, CRASH_REPORT_ENVIRONMENT } from "./settings";

type CrashClient = typeof import("@sentry/react-native");
type ClientOptions = Parameters<CrashClient["init"]>[0];
type Breadcrumb = import("@sentry/react-native").Breadcrumb;

interface ReportContext {
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}

function getRelease(): string | undefined {
  const slug = Constants.expoConfig?.slug?.trim();
  const version = Constants.expoConfig?.version?.trim();
  return slug && version ? `${slug}@${version}` : undefined;
}

/** Versions and small letters: neither an id nor a code that somebody could redeem looks like that. */
const isRouteWord = (segment: string) => /^(v\d+|[a-z]+(-[a-z]+)*|)$/.test(segment) && !isValueInPath(segment);

/** Of an address the host and the route's own words: the rest is tokens, numbers and codes of the customer's. */
function withoutSecrets(address: unknown) {
  if (typeof address !== "string") return undefined;
  const [, origin = "", path = ""] = /^([a-z][a-z\d+.-]*:\/\/[^/?#]*)?([^?#]*)/i.exec(address) ?? [];
  const segments = path.split("/").map((segment) => (isRouteWord(segment) ? segment : "…"));
  return origin + segments.join("/");
}

/** What was done and where, not what stood there: buttons are called by the people and the sums that they are for. */
function withoutNames({ category, type, level, timestamp, message, data = {} }: Breadcrumb): Breadcrumb {
  const { url, from, to, method, status_code } = data;
  return {
    category,
    type,
    level,
    timestamp,
    message: category?.startsWith("ui.") ? message?.replace(/\[.*/s, "") : undefined,
    data: { url: withoutSecrets(url), from: withoutSecrets(from), to: withoutSecrets(to), method, status_code },
  };
}

/** An iPhone also notes requests by itself, past all that is said here. Types don't know the setting, the phone does. */
const ownNotes = { enableNetworkBreadcrumbs: false };

const getOptions = (): ClientOptions => ({
  dsn: CRASH_REPORT_DSN,
  environment: CRASH_REPORT_ENVIRONMENT,
  release: getRelease(),
  sendDefaultPii: false,
  tracesSampleRate: 0,
  profilesSampleRate: 0,
  enableAutoPerformanceTracing: false,
  enableAutoSessionTracking: true,
  sessionTrackingIntervalMillis: 30_000,
  enableNative: true,
  enableNativeCrashHandling: true,
  attachStacktrace: true,
  maxBreadcrumbs: 30,
  normalizeDepth: 3,
  ignoreErrors: [/Invalid argument not valid semver/i],
  beforeSend: (event) => {
    if (!event.exception && !event.message) return null;
    const { request } = event;
    return {
      ...event,
      // Only browsers name their page; the one before stands in its headers.
      request: request && {
        url: withoutSecrets(request.url),
        headers: { "User-Agent": request.headers?.["User-Agent"] ?? "" },
      },
      // A phone adds its own to those that came by `beforeBreadcrumb`.
      breadcrumbs: event.breadcrumbs?.map(withoutNames),
    };
  },
  beforeBreadcrumb: withoutNames,
  ...ownNotes,
});

let client: Promise<CrashClient> | undefined;

/** Starts the reports once; a failed start leaves them off until the next call. */
export async function initCrashReports(): Promise<void> {
  if (client || !CRASH_REPORT_DSN) return;
  client = import("@sentry/react-native").then((loaded) => {
    loaded.init(getOptions());
    return loaded;
  });
  await client.catch(() => {
    client = undefined;
  });
}

/** Reports never disturb what they report on: without a client, or when it fails, nothing happens. */
function withClient(action: (loaded: CrashClient) => void) {
  client?.then(action).catch(() => {});
}

export function setCrashReportUser({ userId }: { userId: string | number }) {
  const id = String(userId).trim();
  if (id) withClient((loaded) => loaded.setUser({ id }));
}

export function clearCrashReportUser() {
  withClient((loaded) => loaded.setUser(null));
}

export function reportWarning(message: string, context?: ReportContext) {
  withClient((loaded) => loaded.captureMessage(message, { level: "warning", ...context }));
}

export function reportException(error: unknown, context?: ReportContext) {
  withClient((loaded) => loaded.captureException(error, context));
}

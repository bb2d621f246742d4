import Constants from "expo-constants";
import { CRASH_REPORT_DSN, CRASH_REPORT_ENVIRONMENT } from "./settings";

type CrashClient = typeof import("@sentry/react-native");
type ClientOptions = Parameters<CrashClient["init"]>[0];

interface ReportContext {
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}

function getRelease(): string | undefined {
  const slug = Constants.expoConfig?.slug?.trim();
  const version = Constants.expoConfig?.version?.trim();
  return slug && version ? `${slug}@${version}` : undefined;
}

/** Addresses carry tokens and personal data in their query, and card and account numbers in their path. */
const withoutSecrets = (url: unknown) =>
  typeof url === "string" ? url.replace(/[?#].*/, "").replaceAll(/\/(?:IR)?[\d-]{8,}(?=\/|$)/g, "/…") : url;

const allWithoutSecrets = <Values extends object>(values: Values) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, withoutSecrets(value)])) as Values;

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
    // A browser's report holds the address of the page, and in the headers that of the page before.
    const { headers = {}, ...request } = event.request ?? {};
    return { ...event, request: { ...allWithoutSecrets(request), headers: allWithoutSecrets(headers) } };
  },
  beforeBreadcrumb: ({ data = {}, ...breadcrumb }) => ({
    ...breadcrumb,
    // The addresses of requests and of pages that the customer went through.
    data: allWithoutSecrets(data),
  }),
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

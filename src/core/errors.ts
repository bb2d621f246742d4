const textOf = (value: unknown): string => {
  const message = (value as { message?: unknown } | null | undefined)?.message;
  return String(message ?? value);
};

/** Raised by a screen that must not be shown; the root's boundary sends the user to `redirectTo`. */
export class UnauthorizedRouteError extends Error {
  name = "UnauthorizedRouteError";

  constructor(
    message: string,
    readonly redirectTo = "/",
    readonly shouldRedirect = true,
  ) {
    super(message);
  }
}

/** The user dismissed the system's biometric prompt. */
export class BiometricCanceledError extends Error {
  name = "BiometricCanceledError";
  readonly code = "BIOMETRIC_CANCELED";

  constructor(message = "User canceled the authentication") {
    super(message);
  }

  /** The secure store names a cancellation only in the words of its message. */
  static is(value: unknown): boolean {
    return value instanceof BiometricCanceledError || /cancell?ed/i.test(textOf(value));
  }
}

/** The user has not confirmed a step that needs proof of presence; the step was not taken. */
export class BiometricError extends Error {
  name = "BiometricError";
  readonly code = "BIOMETRIC_CONFIRMATION_FAILED";

  constructor(message = "تایید فرآیند دریافت نشد.") {
    super(message);
  }
}

export function isPermanentBiometricError(value: unknown): boolean {
  return /no biometrics are currently enrolled/i.test(textOf(value));
}

const chunkLoadFailures = [
  /Loading module/i,
  /Failed to fetch dynamically imported module/i,
  /Importing a module script failed/i,
  /ChunkLoadError/i,
  /Loading chunk \d+ failed/i,
  /\/_expo\/static\//i,
  /Requiring unknown module/i,
];

/** The web build could not load one of its own files, as happens to a page left open over a release. */
export function isWebChunkLoadError(value: unknown): boolean {
  if (!value) return false;
  const name = typeof value === "object" && "name" in value ? String(value.name) : "";
  const text = `${name} ${textOf(value)}`;
  return chunkLoadFailures.some((pattern) => pattern.test(text));
}

/**
 * The phone's secure store in memory, as every test has it (scripts/jest-setup.ts).
 * `prompt` stands for the user in front of the biometric prompt; it rejects as the system does.
 */
export const items = new Map<string, string>();
export const prompt = jest.fn(async () => {});

/** Whether the phone has a sensor that opens the store, and somebody whom it knows. */
export const canUseBiometricAuthentication = jest.fn(() => true);

interface Options {
  requireAuthentication?: boolean;
}

export async function setItemAsync(key: string, value: string, options?: Options) {
  if (options?.requireAuthentication) await prompt();
  items.set(key, value);
}

export async function getItemAsync(key: string, options?: Options) {
  if (options?.requireAuthentication) await prompt();
  return items.get(key) ?? null;
}

export async function deleteItemAsync(key: string) {
  items.delete(key);
}

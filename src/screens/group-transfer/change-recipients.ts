import { isAxiosError } from "axios";

/**
 * Waits for a change of the group, then has its recipients read anew. A lost answer calls for that too: the bank may
 * have made the change all the same, and to make it again would pay somebody twice.
 */
export async function changeRecipients(change: Promise<unknown>, readAnew: () => void) {
  try {
    await change;
  } catch (error) {
    if (isAxiosError(error) && !error.response) readAnew();
    throw error;
  }
  readAnew();
}

import { doubtIfLost } from "@/core/api/client";

/**
 * Waits for a change of the group, then has its recipients read anew. A lost answer calls for that too: to make the
 * change again would pay somebody twice.
 */
export async function changeRecipients(change: Promise<unknown>, readAnew: () => void) {
  await doubtIfLost(change, readAnew);
  readAnew();
}

/*
 * Tints the canister alone, while canister, flame and burner are all stroked. The burner's stem
 * drops from y 11.75 to 14.25, exactly the canister's top.
 */
import { crimsonIcon } from "./crimson";

const canister = "M7 21a1 1 0 0 1-1-1v-2.75a3 3 0 0 1 3-3h6a3 3 0 0 1 3 3V20a1 1 0 0 1-1 1z";
const flame =
  "M12 9.25a3 3 0 0 0 3-3c0-1.95-1.7-2.45-2.25-4.25-.9.7-1.35 1.5-1.65 2.4-.3-.2-.5-.4-.7-.7C9.5 4.5 9 5.3 9 6.25a3 3 0 0 0 3 3z";

export const Gas = crimsonIcon({ shade: canister, opacity: 0.2, line: `${canister}${flame}M8 11.75h8m-4 0v2.5` });

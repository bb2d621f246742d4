/*
 * The same shared torch without a slash, marked instead by a tiny stroke at 12,12.5.
 */
import { plainIcon, stroked } from "./icon";
import { torch } from "./parts";

export const FlashLightOn = plainIcon(stroked(`${torch}M12 12.5v.01`));

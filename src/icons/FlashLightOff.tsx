/*
 * Crosses the shared torch with a slash from 3.5,5.5 to 19,21.
 */
import { plainIcon, stroked } from "./icon";
import { torch } from "./parts";

export const FlashLightOff = plainIcon(stroked(`${torch}M3.5 5.5 19 21`));

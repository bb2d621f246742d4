/*
 * Tells which step a card awaits; a null or undefined card gives false.
 */
import type { CardRecord } from "./api";

type Card = CardRecord | null | undefined;

export const isCardNeedActivation = (card: Card) => card?.nextClientPage === "ACTIVATE_CARD";
export const isCardDisabled = (card: Card) => card?.nextClientPage === "REACTIVATE_CARD";

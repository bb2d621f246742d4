import { replaceAll } from "@/core/navigation";
import type { ShownAt } from "@/core/send-once-messages";

/** Shows how the card stands, and what comes next with it. */
export const CARD_PAGE = {
  name: "وضعیت کارت",
  href: { pathname: "/neobank", params: { sourceType: "CARD" } },
} as const satisfies ShownAt;

/** Where the flows of a card end; "back" never returns into them. */
export const leaveToCard = () => replaceAll(CARD_PAGE.href);

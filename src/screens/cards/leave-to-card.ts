import { replaceAll } from "@/core/navigation";

/** Where the flows of a card end; "back" never returns into them. */
export const leaveToCard = () => replaceAll({ pathname: "/neobank", params: { sourceType: "CARD" } });

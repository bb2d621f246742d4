import { AxiosError } from "axios";
import { apiClient, type ApiResponse } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asFigure, asMoment, asOptionalString, asString, type Read, recordOf } from "@/core/format/records";
import { summaryItems } from "@/core/summary";

/** What the card is worth for a metal; it buys only while it is "ACTIVE". */
const giftCardInquiry = recordOf({ status: asString, items: summaryItems });
export type GiftCardInquiry = Read<typeof giftCardInquiry>;

const giftCardInfo = recordOf({
  /** Rials. */
  amount: asFigure,
  expiresAt: asMoment,
  /** "ACTIVE" or "IN_ACTIVE". */
  status: asOptionalString,
});
export type GiftCardInfo = Read<typeof giftCardInfo>;

/** For a field's `normalizeText`: cards print their codes in groups, and what is copied may bring unseen characters. */
export const normalizeGiftCardCode = (typed: string) =>
  typed.replace(/[\s\u200b-\u200f\u202a-\u202e\u2066-\u2069]/g, "");

const GIFT_CARDS = "/gw/v1/gift-cards";

interface MetalGiftCard {
  code: string;
  giftType: "GOLD" | "SILVER";
}

export const inquireGiftCard = ({ code, giftType }: MetalGiftCard, signal?: AbortSignal) =>
  apiClient.get(`${GIFT_CARDS}/inquire/${pathSegment(code)}`, { params: { giftType }, read: giftCardInquiry, signal });
export const inquireGiftCardCode = ({ code }: { code: string }, signal?: AbortSignal) =>
  apiClient.get(`${GIFT_CARDS}/${pathSegment(code)}`, { read: giftCardInfo, signal });

/** What a card is once it has been used: the first for a metal, the second for a wallet. */
const USED = ["USED", "IN_ACTIVE"];

/** Whether a press has used a card: only one that was good when the customer looked it up, and is used now. */
export async function isRedeemed(
  lookedUp: { status?: string } | undefined,
  inquiry: Promise<ApiResponse<{ status?: string } | undefined>>,
): Promise<boolean> {
  const { status = "" } = (await inquiry).data.data ?? {};
  if (status === "ACTIVE" || lookedUp?.status !== "ACTIVE") return false;
  if (USED.includes(status)) return true;
  throw new AxiosError("The card doesn't tell what has become of it");
}

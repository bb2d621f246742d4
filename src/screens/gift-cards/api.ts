import { isAxiosError } from "axios";
import { apiClient, type ApiResponse, isUnknownEnd } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asFigure, asOptionalString, asString, type Read, recordOf } from "@/core/format/records";
import { summaryItems } from "@/core/summary";

/** What the card is worth for a metal; it buys only while it is "ACTIVE". */
const giftCardInquiry = recordOf({ status: asString, items: summaryItems });
export type GiftCardInquiry = Read<typeof giftCardInquiry>;

const giftCardInfo = recordOf({
  /** Rials. */
  amount: asFigure,
  expiresAt: asOptionalString,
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

/** By these the bank turns the customer away, and says nothing of what they have asked for. */
const TURNED_AWAY = [401, 403, 406, 429];

/** Of a card that was good when the customer looked it up: what has used it since is their own press. */
export async function isRedeemed(inquiry: Promise<ApiResponse<{ status?: string } | undefined>>): Promise<boolean> {
  try {
    return (await inquiry).data.data?.status !== "ACTIVE";
  } catch (error) {
    if (isUnknownEnd(error) || (isAxiosError(error) && TURNED_AWAY.includes(error.response?.status ?? 0))) throw error;
    return true;
  }
}

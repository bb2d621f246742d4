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

const GIFT_CARDS = "/gw/v1/gift-cards";

export const inquireGiftCard = ({ code, giftType }: { code: string; giftType: "GOLD" | "SILVER" }) =>
  apiClient.get(`${GIFT_CARDS}/inquire/${pathSegment(code)}`, { params: { giftType }, read: giftCardInquiry });
export const inquireGiftCardCode = ({ code }: { code: string }) =>
  apiClient.get(`${GIFT_CARDS}/${pathSegment(code)}`, { read: giftCardInfo });

/** Of a card that was good when the customer looked it up: what has used it since is their own press. */
export async function isRedeemed(inquiry: Promise<ApiResponse<{ status?: string } | undefined>>): Promise<boolean> {
  try {
    return (await inquiry).data.data?.status !== "ACTIVE";
  } catch (error) {
    if (isUnknownEnd(error)) throw error;
    return true;
  }
}

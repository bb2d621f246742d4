import { router } from "expo-router";
import { normalizeContact } from "@/core/format/numbers";
import { type FavoriteItem, IFavoriteType } from "@/screens/favorites/api";
import { getPhoneBillType, isPhoneBillType, isUtilityType } from "./kinds";
import type { BillInquiryRequest } from "./api";
import { openBillResult } from "./queries";

/** What a saved bill or number asks the bank for; nothing where only the customer knows whose network a number is in. */
export function requestOfFavorite({ subType = "", type, value = "" }: FavoriteItem): BillInquiryRequest | undefined {
  if (isUtilityType(subType)) return { type: subType, billId: value };
  const phoneType = isPhoneBillType(subType) ? subType : type === IFavoriteType.PHONE && getPhoneBillType(value);
  return phoneType ? { type: phoneType, phoneNumber: normalizeContact(value) ?? value } : undefined;
}

/** Shows what a saved bill or number owes. */
export function openBillFavorite(item: FavoriteItem) {
  const request = requestOfFavorite(item);
  if (request) openBillResult(request);
  else if (item.type === IFavoriteType.PHONE)
    router.navigate({ pathname: "/bill/mobile", params: { phoneNumber: item.value ?? "" } });
}

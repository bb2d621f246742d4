import { router } from "expo-router";
import { type FavoriteItem, IFavoriteType } from "@/screens/favorites/api";
import { getMobileBillType, isPhoneBillType, isUtilityType } from "./kinds";
import { openBillResult } from "./queries";

/** Shows what a saved bill or number owes. */
export function openBillFavorite({ subType = "", type, value = "" }: FavoriteItem) {
  const isPhone = type === IFavoriteType.PHONE;
  const phoneType = isPhoneBillType(subType) ? subType : isPhone && getMobileBillType(value);
  if (isUtilityType(subType)) {
    openBillResult({ type: subType, billId: value });
  } else if (phoneType) {
    openBillResult({ type: phoneType, phoneNumber: value });
  } else if (isPhone) {
    // Only the customer knows whose network it is in.
    router.navigate({ pathname: "/bill/mobile", params: { phoneNumber: value } });
  }
}

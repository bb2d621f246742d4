import { router } from "expo-router";
import { type FavoriteItem, IFavoriteType } from "@/screens/favorites/api";
import { getMobileBillType, isPhoneBillType, isUtilityType } from "./kinds";

/** Shows what a saved bill or number owes. */
export function openBillFavorite({ subType = "", type, value = "" }: FavoriteItem) {
  const isPhone = type.toLowerCase() === IFavoriteType.PHONE;
  const phoneType = isPhoneBillType(subType) ? subType : isPhone && getMobileBillType(value);
  if (isUtilityType(subType)) {
    router.navigate({ pathname: "/bill/response", params: { type: subType, billId: value } });
  } else if (phoneType) {
    router.navigate({ pathname: "/bill/response", params: { type: phoneType, phoneNumber: value } });
  } else if (isPhone) {
    // Only the customer knows whose network it is in.
    router.navigate({ pathname: "/bill/mobile", params: { phoneNumber: value } });
  }
}

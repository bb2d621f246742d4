import { useLocalSearchParams } from "expo-router";
import { firstParam } from "@/core/navigation";
import { toPanMode } from "@/screens/cards/api";

type Param = string | string[] | undefined;

/** What the steps of the order hand on; the bank hears nothing of it before the last one. */
export function useVipParams() {
  const params = useLocalSearchParams<{
    templateCode?: Param;
    panMode?: Param;
    dynamicPasswordActivated?: Param;
    addressId?: Param;
  }>();
  return {
    templateCode: firstParam(params.templateCode) ?? "",
    panMode: toPanMode(firstParam(params.panMode)),
    dynamicPasswordActivated: firstParam(params.dynamicPasswordActivated) !== "false",
    addressId: firstParam(params.addressId),
  };
}

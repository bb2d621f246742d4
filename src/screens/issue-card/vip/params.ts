import { useParams } from "@/core/navigation";
import { toPanMode } from "@/screens/cards/api";

/** What the steps of the order hand on; the bank hears nothing of it before the last one. */
export function useVipParams() {
  const params = useParams();
  return {
    templateCode: params.templateCode ?? "",
    panMode: toPanMode(params.panMode),
    dynamicPasswordActivated: params.dynamicPasswordActivated !== "false",
    addressId: params.addressId,
  };
}

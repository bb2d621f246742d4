import { LayoutServicesScreen } from "@/screens/services/LayoutServicesScreen";
import { LAYOUT_PAGE_META } from "@/screens/services/page-meta";

/** Everything that customers can put their money into. */
export function Investment() {
  return <LayoutServicesScreen layoutKey="investment" header={LAYOUT_PAGE_META.get("investment")} />;
}

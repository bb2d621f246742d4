import { LayoutServicesScreen } from "./LayoutServicesScreen";
import { LAYOUT_PAGE_META } from "./page-meta";

/** Everything that the bank offers. */
export function Services() {
  return <LayoutServicesScreen layoutKey="all" header={LAYOUT_PAGE_META.get("all")} />;
}

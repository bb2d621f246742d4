import { useParams } from "@/core/navigation";
import { LayoutServicesScreen } from "./LayoutServicesScreen";
import { LAYOUT_PAGE_META } from "./page-meta";

/** Any list of the layout as a page of its own. */
export function LayoutPage() {
  const { key } = useParams();
  return key ? <LayoutServicesScreen layoutKey={key} header={LAYOUT_PAGE_META.get(key)} /> : null;
}

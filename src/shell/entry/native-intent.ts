import { hidePage } from "@/core/browser";
import { keepLink } from "@/core/kept-link";
import { getTrustedPath } from "@/core/links";
import { withArchiveCloseToHome } from "@/core/navigation";

/** Every link that the system hands to the app passes here before the router sees it. */
export function redirectSystemPath({ path }: { path: string }): string {
  const trusted = withArchiveCloseToHome(getTrustedPath(path));
  keepLink(trusted);
  // Mostly there is none.
  void hidePage().catch(() => {});
  return trusted;
}

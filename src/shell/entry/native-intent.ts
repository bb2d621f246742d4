import { getTrustedPath } from "@/core/links";
import { withArchiveCloseToHome } from "@/core/navigation";

/** Every link that the system hands to the app passes here before the router sees it. */
export function redirectSystemPath({ path }: { path: string }): string {
  return withArchiveCloseToHome(getTrustedPath(path));
}

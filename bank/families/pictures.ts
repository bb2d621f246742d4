import { Raw } from "../http";
import { banner, picture } from "../pictures";
import type { BankRouter } from "../server";

const svg = (drawing: string) => new Raw(drawing, "image/svg+xml");

/** What lies under the app's asset prefix. */
export function pictures(router: BankRouter) {
  router.on("GET", "/icons/pages/[name]", ({ params }) => svg(picture(params.name ?? "")));
  router.on("GET", "/icons/services/[name]", ({ params }) => svg(picture(params.name ?? "")));
  router.on("GET", "/icons/banks/[name]", () => svg(picture("loan")));
  router.on("GET", "/icons/banners/[name]", ({ params, query }) =>
    svg(banner(params.name ?? "", query.get("title") ?? "", query.get("from") ?? "#8C0E1C", query.get("to") ?? "#C81428")),
  );
}

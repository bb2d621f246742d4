/*
 * Answers the newest-version request with a constant record, and leads a customer from a
 * merchant's name to a page that the same router serves. The context-token call gives an address
 * under the caller's own origin, and the last route answers that address with HTML.
 */
import type { merchantContextToken } from "@/core/links";
import type { AppVersionRecord, getVersionsLatest } from "@/core/versions";
import { Raw, Refusal, type Router } from "../http";
import { illustrationUrl } from "../pictures";

const latest: AppVersionRecord = {
  code: "1.0.0",
  isForce: false,
  description: "نسخه تازه تیکسابانک آماده است.",
  imageUrl: illustrationUrl("phone"),
  downloadPageUrl: "",
  changes: ["جستجو در همه خدمات، با بخشی از نامشان", "صفحه ارتباط با ما", "برنامه زودتر باز می‌شود."],
};

/** What stands beside the banking: the newest version of the app, and pages of merchants. */
export function services(router: Router) {
  router.on<typeof getVersionsLatest>("GET", "/gw/v1/versions/latest", () => latest);

  router.on<typeof merchantContextToken>("POST", "/gw/v1/merchant/context-token", ({ body, origin, customer }) => {
    if (!customer || !body.merchantName) throw new Refusal("این پذیرنده پیدا نشد.", 404, "NOT_FOUND");
    // Encoding keeps the name within one path segment, which is all that `[name]` matches: "a/b"
    // becomes "a%2Fb".
    return { redirectUrl: `${origin}/merchant/${encodeURIComponent(body.merchantName)}` };
  });

  router.on("GET", "/merchant/[name]", () => {
    const page = "<!doctype html><html lang=fa dir=rtl><meta charset=utf-8><title>پذیرنده</title><h1>صفحه پذیرنده</h1>";
    return new Raw(page, "text/html; charset=utf-8");
  });
}

import { buildWeb, findChromium } from "../scripts/prepare.mjs";

/** Journeys run in the built site: without this they would test the app as it was before the last change. */
export default function () {
  process.env.CHROMIUM = findChromium();
  const hasPhoneSheets = process.env.JOURNEYS?.includes("phone-sheets");
  buildWeb(hasPhoneSheets ? { site: ".cache/phone-sheets", hasPhoneSheets } : {});
}

/*
 * Makes one test per page in the table: the request a page depends on fails, the page has to offer
 * a retry, and once the bank answers again that retry has to make the offer disappear.
 */
import { button, expect, signIn, test } from "./test";

const BANKING = "/gw/v1/banking";

for (const [place, path] of [
  ["/payment/bill-100001", `${BANKING}/payment/bill-100001`],
  ["/neobank", `${BANKING}/account/tiksa-bank`],
  ["/neobank?sourceType=CARD", `${BANKING}/card/details`],
  ["/archive/filters", `${BANKING}/archive/filters`],
  ["/smart-transfer", `${BANKING}/wallet`],
  ["/wallet/charge/wallet-100001", "/gw/v1/config"],
  ["/account/charge", `${BANKING}/account`],
  ["/investment/gold", "/gw/v1/invest/gold/price"],
  ["/investment/silver/trade", "/gw/v1/invest/silver/price"],
  ["/sim-card/amount?phone=09361239876&operatorId=2", `${BANKING}/top-up/airtime-charge`],
  ["/investment/physical-delivery/filters", "/gw/v1/config"],
] as const) {
  test(`what ${place} couldn't load can be asked for again`, async ({ page, bank }) => {
    await signIn(page);
    // Planned after the sign-in, which is thus served normally. It lasts until mend(), so repeated
    // requests by the page can't succeed early.
    const mend = bank.desk.plan({ path, status: 400, times: Infinity });
    await page.goto(place);
    await expect(button(page, "تلاش دوباره")).toBeVisible();
    mend();
    await button(page, "تلاش دوباره").click();
    await expect(button(page, "تلاش دوباره")).toBeHidden();
  });
}

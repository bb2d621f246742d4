/*
 * Lists a customer's receipts in groups that share a record, gives the detail of a single one, and
 * names the values to filter by. The filters work on single receipts before these are grouped, and
 * pages are cut from the groups afterwards.
 */
import type * as api from "@/screens/archive/api";
import type { Bank } from "../bank";
import { isAskedFor } from "../days";
import { pageOf, Refusal, type Router } from "../http";

const ARCHIVE = "/gw/v1/banking/archive";

/**
 * The Record type asks for a name for every kind, so a new member of the enum doesn't compile
 * until it is named here. The services below work the same way.
 */
const types: Record<api.ArchiveTypeEnum, string> = {
  DEPOSIT: "واریز",
  WITHDRAWAL: "برداشت",
  DEPOSIT_REGISTERED: "ثبت واریز",
  WITHDRAWAL_REGISTERED: "ثبت برداشت",
  NOTIFIED: "اطلاع‌رسانی",
};
const services: Record<keyof typeof api.ArchiveServiceTypeEnum, string> = {
  SMART_TRANSFER: "انتقال هوشمند",
  BILL: "قبض و پرداخت‌ها",
  INTERNET_PACKAGE: "بسته اینترنت",
  MOBILE_CHARGE: "شارژ",
  WALLET: "کیف پول",
  TIKSA_BANK_ACCOUNT: "حساب تیکسابانک",
  TIKSA_GOLD: "طلا",
  TIKSA_SILVER: "نقره",
  INVESTMENT: "صندوق سرمایه‌گذاری",
  PERMANENT_CARD_DEACTIVATION: "ابطال کارت",
  CLUB: "تیکسا کلاب",
  CHARITY: "نیکوکاری",
};
/**
 * Object.entries keeps the order in which the names are written above, and so the customer sees
 * them in that order.
 */
const options = (names: Record<string, string>) =>
  Object.entries(names).map(([value, persianName]) => ({ value, persianName }));

/** The customer's receipts, and the values by which they can be chosen. */
export function archive(router: Router, bank: Bank) {
  router.on<typeof api.getArchiveList>("GET", ARCHIVE, ({ query, customer }) => {
    // A parameter that is absent or empty lets everything through; otherwise the whole value has
    // to be equal.
    const wanted = (name: string, value: string) => !query.get(name) || query.get(name) === value;
    const found = bank.receipts
      .of(customer.userId)
      .filter(
        ({ type, service, at }) => wanted("types", type) && wanted("serviceTypes", service) && isAskedFor(query, at),
      );
    // A Set keeps the order of first appearance. Receipts with the records A, B, A give two
    // groups, A with two receipts and then B with one, so the two of A needn't be neighbours.
    const records = [...new Set(found.map(({ record }) => record))].map((record) => {
      const receipts = found.filter((receipt) => receipt.record === record);
      // Pages go on from a receipt.
      return { record, receipts, id: receipts.at(-1)?.id ?? "" };
    });
    // Paging sees the id of a group's last receipt, but the answer carries the record as the
    // group's id.
    return {
      archives: pageOf(records, query).map(({ record, receipts }) => ({
        id: record,
        createdAt: receipts[0]?.at.toISOString(),
        transactions: receipts.map(({ id, type, status, title, description, amount }) => ({
          id,
          details: { type, status, title, description, amount },
        })),
      })),
    };
  });

  router.on<typeof api.getArchiveFilters>("GET", `${ARCHIVE}/filters`, () => ({
    types: options(types),
    serviceTypes: options(services),
  }));

  router.on<typeof api.getArchive>("GET", `${ARCHIVE}/[id]`, ({ params, customer }) => {
    const detail = bank.receipts.detail(customer.userId, params.id ?? "");
    if (!detail) throw new Refusal("این رسید پیدا نشد.", 404, "RECEIPT_NOT_FOUND");
    return detail;
  });
}

import type * as api from "@/screens/archive/api";
import type { Bank } from "../bank";
import { pageOf, Refusal, type Router } from "../http";

const ARCHIVE = "/gw/v1/banking/archive";

export function archive(router: Router, bank: Bank) {
  router.on<typeof api.getArchiveList>("GET", ARCHIVE, ({ query, customer }) => {
    const wanted = (name: string, value: string) => !query.get(name) || query.get(name) === value;
    const found = bank.receipts
      .of(customer.userId)
      .filter((receipt) => wanted("types", receipt.type) && wanted("serviceTypes", receipt.service));
    return {
      archives: pageOf(found, query).map(({ id, at, type, title, description, amount }) => ({
        id: `record-${id}`,
        createdAt: at.toISOString(),
        transactions: [{ id, details: { type, status: "SUCCEEDED", title, description, amount } }],
      })),
    };
  });

  router.on<typeof api.getArchiveFilters>("GET", `${ARCHIVE}/filters`, () => ({
    types: [
      { value: "DEPOSIT", persianName: "واریز" },
      { value: "WITHDRAWAL", persianName: "برداشت" },
    ],
    serviceTypes: [
      { value: "SMART_TRANSFER", persianName: "انتقال هوشمند" },
      { value: "BILL", persianName: "قبض" },
      { value: "MOBILE_CHARGE", persianName: "شارژ" },
      { value: "INTERNET_PACKAGE", persianName: "بسته اینترنت" },
      { value: "WALLET", persianName: "کیف پول" },
      { value: "TIKSA_BANK_ACCOUNT", persianName: "حساب" },
      { value: "CHARITY", persianName: "نیکوکاری" },
      { value: "CLUB", persianName: "تیکسا کلاب" },
    ],
  }));

  router.on<typeof api.getArchive>("GET", `${ARCHIVE}/[id]`, ({ params, customer }) => {
    const detail = bank.receipts.detail(customer.userId, params.id ?? "");
    if (!detail) throw new Refusal("این رسید پیدا نشد.", 404, "RECEIPT_NOT_FOUND");
    return detail;
  });
}

import type * as api from "@/screens/archive/api";
import type { Bank } from "../bank";
import type { Answered } from "../contract";
import { Refusal } from "../http";
import type { BankRouter } from "../server";

const ARCHIVE = "/gw/v1/banking/archive";

export function archive(router: BankRouter, bank: Bank) {
  router.on<object, Answered<typeof api.getArchiveList>>("GET", ARCHIVE, ({ query, session }) => {
    const wanted = (name: string, value: string) => !query.get(name) || query.get(name) === value;
    const found = bank.receipts
      .of(session.customer.userId)
      .filter((receipt) => wanted("types", receipt.type) && wanted("serviceTypes", receipt.service));
    const start = found.findIndex((receipt) => receipt.id === query.get("lastId")) + 1;
    const page = found.slice(start, start + Number(query.get("limit") ?? 10));
    return {
      archives: page.map(({ id, at, type, title, description, amount }) => ({
        id: `record-${id}`,
        createdAt: at.toISOString(),
        transactions: [{ id, details: { type, status: "SUCCEEDED", title, description, amount } }],
      })),
    };
  });

  router.on<object, Answered<typeof api.getArchiveFilters>>("GET", `${ARCHIVE}/filters`, () => ({
    types: [
      { value: "DEPOSIT", persianName: "واریز" },
      { value: "WITHDRAWAL", persianName: "برداشت" },
    ],
    serviceTypes: [
      { value: "SMART_TRANSFER", persianName: "انتقال هوشمند" },
      { value: "WALLET", persianName: "کیف پول" },
      { value: "TIKSA_BANK_ACCOUNT", persianName: "حساب" },
    ],
  }));

  router.on<object, Answered<typeof api.getArchive>>("GET", `${ARCHIVE}/[id]`, ({ params, session }) => {
    const detail = bank.receipts.detail(session.customer.userId, params.id ?? "");
    if (!detail) throw new Refusal("این رسید پیدا نشد.", 404, "RECEIPT_NOT_FOUND");
    return detail;
  });
}

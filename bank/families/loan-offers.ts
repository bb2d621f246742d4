/*
 * Describes the loans on offer as ready-to-show rows: the list of types, the page of one type, and
 * how much each pledge can raise. The offers come from loanTypes and the lending shares from
 * pledgeable, while the bank supplies the asset prices and finds a type by its id. The handlers
 * only read; a loan request is started through the routes in loan-requests.
 */
import type { ConfigHint } from "@/core/config-rows";
import type * as api from "@/screens/credit/api";
import type { Bank } from "../bank";
import type { Router } from "../http";
import { type LoanType, loanTypes, pledgeable } from "../loan-types";
import { figure, money, opens, percent, row, text } from "../rows";
import type { Asset } from "../savings";

const CREDIT = "/gw/v1/banking/credit";

/**
 * The field closed holds the explanation itself, so one value both disables a type and says why.
 */
const closedHint = ({ closed }: LoanType): ConfigHint | undefined =>
  closed ? { text: closed, color: "warning" } : undefined;

/**
 * Below a billion the sum is told in millions: 500,000,000 becomes 500 million, while
 * 2,500,000,000 becomes 2.5 billion.
 */
const roundSum = (amount: number) =>
  amount < 1e9 ? `${figure(amount / 1e6)} میلیون ریال` : `${figure(amount / 1e9)} میلیارد ریال`;

/** What can be borrowed, and what pledges are worth for it. */
export function loanOffers(router: Router, { loans, savings }: Bank) {
  router.on<typeof api.getCreditTypes>("GET", `${CREDIT}/types`, () => {
    const cards = loanTypes.map((type) => ({
      id: type.id,
      title: type.title,
      features: [`تا ${roundSum(type.most)}`, `سود ${percent(type.yearRate)}`],
      enabled: !type.closed,
      actionTitle: "مشاهده",
      action: opens(`/credit/types/${type.id}`),
      hint: closedHint(type),
    }));
    // The sections are cut by position, so the first two entries of loanTypes must be the ones
    // secured by gold, silver or funds. A type inserted before them would shift one into the wrong
    // section.
    return {
      sections: [
        { title: "با وثیقه طلا، نقره و صندوق", types: cards.slice(0, 2) },
        { title: "وام‌های ویژه", types: cards.slice(2) },
      ],
    };
  });

  router.on<typeof api.getCreditType>("GET", `${CREDIT}/types/[id]`, ({ params }) => {
    const type = loans.typeOf(params.id);
    const faq = [
      ["چه چیزی را می‌توانم وثیقه بگذارم؟", "طلا و نقره دیجیتال و واحدهای صندوق ورساک که در تیکسابانک دارید."],
      ["وثیقه من چه می‌شود؟", "مال شما می‌ماند، ولی تا تسویه وام نمی‌توانید آن را بفروشید."],
      ["می‌توانم وام را زودتر تسویه کنم؟", "بله. در این صورت سود ماه‌های باقی‌مانده را نمی‌پردازید."],
    ];
    // SENIOR_CREDIT stays disabled on this page whether or not it is closed. The position of each
    // question in the array becomes its order.
    return {
      id: type.id,
      title: type.title,
      maxAmount: row("سقف وام", money(type.most)),
      conversionRates: row("ارزش وثیقه‌ها", "مشاهده", opens("/credit/conversion-rates")),
      submitTitle: "درخواست وام",
      enabled: !type.closed && type.id !== "SENIOR_CREDIT",
      hint: closedHint(type),
      faq: faq.map(([title, description], order) => ({ title, description, order })),
    };
  });

  router.on<typeof api.getCreditConversionRates>("GET", `${CREDIT}/conversion-rates`, () => {
    // Each row shows the price of one unit times its lending share, rounded down so that it does
    // not promise more than the share allows: a price of 1,001 at a share of 0.5 gives 500.
    const category = (key: string, title: string, assets: Asset[]) => ({
      key,
      title,
      header: row("وثیقه", [text("وام به ازای هر واحد")]),
      rows: assets.map((asset) =>
        row(
          `هر ${pledgeable[asset].unit} ${pledgeable[asset].title} (${percent(pledgeable[asset].lentShare)})`,
          money(Math.floor(savings.price(asset) * pledgeable[asset].lentShare)),
        ),
      ),
    });
    return {
      title: "ارزش وثیقه‌ها",
      hint: { text: "ارزش وثیقه با قیمت لحظه درخواست حساب می‌شود.", color: "info" },
      categories: [category("METAL", "طلا و نقره", ["gold", "silver"]), category("FUNDS", "صندوق", ["funds"])],
    };
  });
}

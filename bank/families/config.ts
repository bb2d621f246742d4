import type { RemoteConfig } from "@/core/remote-config";
import type { LayoutService } from "@/core/service-actions";
import type { Customer } from "../customers";
import type { BankRouter } from "../server";

const inApp = (name: string, persianName: string, url = "", extra: Partial<LayoutService> = {}): LayoutService => ({
  name,
  persianName,
  iconUrl: `/icons/services/${name}.svg`,
  imageUrl: "",
  comingSoon: false,
  actionType: "IN_APP",
  url,
  ...extra,
});

const slide = (name: string, title: string, from: string, to: string, url: string): LayoutService =>
  inApp(name, title, url, { imageUrl: `/icons/banners/${name}.svg?${new URLSearchParams({ title, from, to })}` });

const transfers = [
  inApp("smart_transfer", "انتقال هوشمند", "/smart-transfer"),
  inApp("group_transfer", "انتقال گروهی"),
  inApp("kart_be_chand", "کارت به چند کارت", "/group-transfer/card"),
  inApp("conversion", "تبدیل شبا و حساب"),
];
const payments = (userId = "") => [
  inApp("pending_bill", "قبض پرداخت‌نشده", `/payment/${userId.replace("user", "bill")}`),
  inApp("bill_payment", "پرداخت قبض"),
  inApp("sim_charge", "شارژ سیم‌کارت"),
  inApp("internet_package", "بسته اینترنت"),
];
const investments = [
  inApp("buying_gold", "خرید طلا", "/investment/gold"),
  inApp("buying_silver", "خرید نقره", "/investment/silver"),
  inApp("invest", "صندوق سرمایه‌گذاری"),
  inApp("credit", "وام", "/credit"),
];
const more = [
  inApp("activity_history", "تراکنش‌ها"),
  inApp("referral", "دعوت از دوستان", "/settings/invite"),
  inApp("charity", "تیکسایار", "/tiksayari"),
  inApp("vip_club", "باشگاه مشتریان", "/club", { comingSoon: true, actionType: "UNIMPLEMENTED" }),
];

const rules = (...descriptions: string[]) =>
  descriptions.map((description, at) => ({ title: "", description, order: at + 1 }));

/** The document that steers the app; addresses of pictures are completed with the caller's origin. */
function configFor(customer: Customer | undefined): RemoteConfig {
  const wallet = customer?.wallets[0];
  return {
    layout: {
      home: [
        { type: "SERVICE_SET", headerName: "انتقال وجه", height: 40, services: transfers },
        {
          type: "SLIDER",
          height: 140,
          slides: [
            slide("gold", "از ده هزار تومان طلا بخرید", "#8C0E1C", "#C81428", "/investment/gold"),
            slide("invite", "دوستانتان را دعوت کنید", "#5C6170", "#2E3038", "/settings/invite"),
            slide("loan", "وام آنلاین، بدون مراجعه", "#697E1C", "#96B428", "/credit"),
          ],
        },
        { type: "SERVICE_SET", headerName: "پرداخت", height: 40, services: payments(customer?.userId) },
        { type: "SERVICE_SET", headerName: "سرمایه‌گذاری و وام", height: 40, services: investments },
        { type: "SERVICE_SET", headerName: "بیشتر", height: 40, services: more },
      ],
      all: [
        { type: "SERVICE_SET", headerName: "انتقال وجه", height: 40, services: transfers },
        { type: "SERVICE_SET", headerName: "پرداخت", height: 40, services: payments(customer?.userId) },
      ],
      investment: [{ type: "SERVICE_SET", headerName: "سرمایه‌گذاری", height: 40, services: investments }],
      fandom: [],
    },
    homeWallets: {
      items: [
        {
          name: "wallet",
          type: "WALLET",
          walletId: wallet?.id,
          title: wallet?.title ?? "کیف پول تیکسا",
          icon: "Wallet",
          locked: false,
          lockedMessage: "",
          backgroundColor: "#8C0E1C",
          defaultBackgroundColor: "#C81428",
          action: { actionType: "IN_APP", url: "/wallet/ordinary" },
          actions: {
            type: "ICON",
            items: [
              { name: "charge", title: "شارژ", icon: "Plus", actionType: "IN_APP", url: `/wallet/charge/${wallet?.id}`, requiresId: true },
              { name: "transfer", title: "انتقال", icon: "Exchange", actionType: "IN_APP", url: "/smart-transfer", requiresId: false },
              { name: "withdraw", title: "برداشت", icon: "Bank", actionType: "IN_APP", url: `/wallet/withdraw/${wallet?.id}`, requiresId: true },
            ],
          },
        },
        {
          name: "gold",
          type: "GOLD",
          title: "طلای من",
          icon: "Golden",
          locked: false,
          lockedMessage: "",
          backgroundColor: "#B26500",
          defaultBackgroundColor: "#FFA229",
          action: { actionType: "IN_APP", url: "/investment/gold" },
          actions: { type: "BUTTON", items: [{ name: "buying_gold", title: "خرید طلا", icon: "", actionType: "IN_APP", url: "/investment/gold", requiresId: false }] },
        },
        {
          name: "credit",
          type: "CREDIT",
          title: "اعتبار",
          icon: "Card",
          locked: true,
          lockedMessage: "به زودی",
          action: { actionType: "UNIMPLEMENTED", url: "" },
          actions: { type: "ICON", items: [] },
        },
      ],
    },
    common: {
      maxInputValue: 10_000_000_000,
      support: {
        tiksabankLogoType: "/icons/pages/tiksabank.svg",
        kelvazLogoType: "/icons/pages/kelvaz.svg",
        title2: "پشتیبانی تیکسابانک",
        phoneNumber: "02191001234",
        description: "همه روزه از ساعت ۸ تا ۲۰",
      },
      pattern: {
        paymentIdentifierPattern:
          "(?<card>\\b\\d{4}[ -]?\\d{4}[ -]?\\d{4}[ -]?\\d{4}\\b)|(?<sheba>[Ii][Rr][ ]?(?:\\d[ ]?){24})|(?<account>\\b\\d{4}-\\d{6}-\\d\\b)",
      },
    },
    hints: {
      chargeAccountByGateway: { text: "شارژ حساب از درگاه تا ۲۴ ساعت زمان می‌برد." },
      chargeAccountByAnotherAccount: { text: "فقط از حساب‌های خودتان می‌توانید شارژ کنید." },
      chargeWalletByGateway: { text: "مبلغ بلافاصله به کیف پول می‌نشیند.", icon: "Information", color: "info" },
    },
    walletTopUp: {
      methods: [
        { type: "ACCOUNT", title: "از حساب تیکسابانک", description: "برداشت از موجودی حساب" },
        { type: "GATEWAY", title: "درگاه بانکی", description: "با همه کارت‌های بانکی" },
        { type: "GIFT", title: "کارت هدیه", description: "با کد کارت هدیه" },
      ],
    },
    smartTransfer: {
      intro: rules(
        "شماره کارت، شبا، حساب یا متن پیام را وارد کنید؛ مقصد خودکار پیدا می‌شود.",
        "روش انتقال را از میان کارت به کارت، پایا، ساتنا و پل برگزینید.",
      ),
    },
    tiksaTransfer: { rules: rules("با یک بار تایید به چند کارت واریز کنید.") },
    gold: { intro: rules("طلای آب‌شده را به هر مبلغ بخرید و بفروشید."), minimumGramAmount: 0.01 },
    silver: { intro: rules("نقره را به هر مبلغ بخرید و بفروشید."), minimumGramAmount: 1 },
    investment: { intro: rules("در صندوق درآمد ثابت سرمایه‌گذاری کنید."), minimumBuyAmount: 100_000 },
    credit: { intro: { imageUrl: "/icons/pages/loan.svg", title: "وام آنلاین", sections: rules("بدون مراجعه به شعبه وام بگیرید.") } },
    referral: { intro: { imageUrl: "/icons/pages/invite.svg", title: "دعوت از دوستان", sections: rules("کد دعوت خود را بفرستید و هدیه بگیرید.") } },
    featureFlags: { drawSignature: { enabled: true } },
  };
}

export function config(router: BankRouter) {
  router.on("GET", "/gw/v1/config", ({ headers, origin, session }) => {
    const document = configFor(headers.authorization ? session.customer : undefined);
    // Pictures carry whole addresses, as a server of pictures would give them.
    const complete = (_key: string, value: unknown) =>
      typeof value === "string" && value.startsWith("/icons/") ? origin + value : value;
    return JSON.parse(JSON.stringify(document, complete)) as RemoteConfig;
  });
}

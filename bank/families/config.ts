/*
 * Builds one large document that tells the app what to show: layout, menu, home tiles, texts,
 * limits and fees. The layout and the home tiles depend on the customer; the rest is the same for
 * everyone. Small helpers shape the repeated parts, `configFor` puts them together on each
 * request, and the single route returns the result. The card fees and the club's minimum score are
 * imported from the modules that apply them, so the figures shown follow theirs.
 */
import type { getConfigs, HomeWalletActionItem, HomeWalletItem, RemoteConfig } from "@/core/remote-config";
import type { Customer } from "../customers";
import type { Router } from "../http";
import { isFan, layoutFor } from "../layout";
import { menuOfTheApp } from "../menu";
import { illustrationUrl } from "../pictures";
import { opens } from "../rows";
import { BLOCKING_FEE, REACTIVATION_FEE } from "./cards";
import { MINIMUM_SCORE } from "./club";
import { deliveryStatuses } from "./delivery";

/**
 * Numbers the sentences from 1 in the order of the arguments: two sentences get 1 and 2, and
 * moving one renumbers the others. Sections that need a heading, as in the guide to the maximum
 * loan, are written out by hand, because `title` is left blank here.
 */
const rules = (...descriptions: string[]) =>
  descriptions.map((description, at) => ({ title: "", description, order: at + 1 }));

/**
 * `opens(url)` is spread into the button, so its fields lie beside `name` and `title`, whereas a
 * tile keeps them under `action`. The wallet's charge and withdraw buttons set `requiresId`, and
 * their URLs carry a wallet id; the transfer button has neither.
 */
const button = (name: string, title: string, icon: string, url: string, requiresId = false): HomeWalletActionItem => ({
  name,
  title,
  icon,
  requiresId,
  ...opens(url),
});

/** At the top of home in the fans' skin. */
const TEAM_COLOURS = { backgroundColor: "#14285A", defaultBackgroundColor: "#2B55B8" };

/**
 * Puts the customer's wallets first, in their stored order, then four fixed tiles for funds, gold,
 * silver and credit. Without a customer, or without wallets, just those four remain. Position
 * matters: the first wallet opens `/wallet/ordinary`, which takes no id, while a second one with
 * id `w2` opens `/transactions?sourceType=WALLET&sourceId=w2`. Reordering the wallets therefore
 * changes which of them gets the first link. The credit tile is locked and has no buttons.
 */
function homeWallets(customer: Customer | undefined): HomeWalletItem[] {
  return [
    ...(customer?.wallets ?? []).map<HomeWalletItem>(({ id, title }, at) => ({
      name: id,
      type: "WALLET",
      walletId: id,
      title,
      icon: "Wallet2",
      backgroundColor: "#8C0E1C",
      defaultBackgroundColor: "#C81428",
      // That page is the first wallet's.
      action: opens(at === 0 ? "/wallet/ordinary" : `/transactions?sourceType=WALLET&sourceId=${id}`),
      actions: {
        type: "ICON",
        items: [
          button("charge", "افزایش موجودی", "Plus", `/wallet/charge/${id}`, true),
          button("transfer", "انتقال پول", "Exchange", "/smart-transfer"),
          button("withdraw", "برداشت", "Withdraw", `/wallet/withdraw/${id}`, true),
        ],
      },
    })),
    {
      name: "funds",
      type: "FUNDS",
      title: "صندوق سرمایه‌گذاری",
      icon: "InvestmentWallet",
      backgroundColor: "#8C0E1C",
      defaultBackgroundColor: "#E0531F",
      action: opens("/investment/funds"),
      actions: { type: "BUTTON", items: [button("invest", "سرمایه‌گذاری", "", "/investment/funds")] },
    },
    {
      name: "gold",
      type: "GOLD",
      title: "طلای من",
      icon: "Gold",
      backgroundColor: "#8C0E1C",
      defaultBackgroundColor: "#D9740A",
      action: opens("/investment/gold"),
      actions: { type: "BUTTON", items: [button("buying_gold", "خرید طلا", "", "/investment/gold")] },
    },
    {
      name: "silver",
      type: "SILVER",
      title: "نقرهٔ من",
      icon: "Silver",
      backgroundColor: "#33829E",
      defaultBackgroundColor: "#22445D",
      action: opens("/investment/silver"),
      actions: { type: "BUTTON", items: [button("buying_silver", "خرید نقره", "", "/investment/silver")] },
    },
    {
      name: "credit",
      type: "CREDIT",
      title: "اعتبار",
      icon: "CreditWallet",
      locked: true,
      lockedMessage: "به زودی",
      action: { actionType: "UNIMPLEMENTED" },
      actions: { type: "ICON", items: [] },
    },
  ];
}

/**
 * `metal` is the Persian word itself and goes straight into the sentences, so it must read well
 * inside them. Gold and silver share the picture and the status filters; the filters are the list
 * exported by the delivery module, so a status added there appears here too.
 */
const deliveryOf = (metal: string) => ({
  intro: {
    imageUrl: illustrationUrl("delivery"),
    title: `تحویل فیزیکی ${metal}`,
    sections: rules(`موجودی ${metal} را به شکل کارت فلزی در یکی از شعبه‌ها تحویل بگیرید.`),
  },
  filters: { statuses: deliveryStatuses },
});

/**
 * These sentences are text alone: nothing here fixes a price or rounds a weight, so a change in
 * how trades behave needs a change of wording as well. The smallest trade is left out because it
 * differs: 0.01 gram for gold and 1 gram for silver, each also written in an intro beside its
 * `minimumGramAmount`.
 */
const metalRules = (metal: string) =>
  rules(
    `قیمت ${metal} در طول روز تغییر می‌کند؛ قیمتی که تایید می‌کنید تا پایان مهلت همان معامله ثابت می‌ماند.`,
    "وزن هر معامله به میلی‌گرم کامل گرد می‌شود.",
    `مبلغ فروش ${metal} بی‌درنگ به حساب تیکسابانک شما واریز می‌شود.`,
  );

/**
 * Each name is also the last part of its logo's path, put through `encodeURIComponent` because it
 * holds spaces and Persian letters; a space becomes `%20`. Respelling a name therefore changes the
 * path asked for, and the order here is the order of the logos.
 */
const partnerBanks = [
  "بانک کلواز",
  "بانک ملی ایران",
  "بانک ملت",
  "بانک سامان",
  "بانک پاسارگاد",
  "بانک تجارت",
  "بانک پارسیان",
  "بانک شهر",
];

/** The document that steers the app. */
function configFor(customer: Customer | undefined): RemoteConfig {
  // For fans, `TEAM_COLOURS` is spread last and replaces both colours on every tile, and gives
  // them to the credit tile, which has none; for others `false` spreads to nothing. The identifier
  // pattern tries card, then IBAN, then account number, each in a named group. Its card part
  // refuses 16 digits followed by two more groups of four: `1234 5678 9012 3456 7890 1234` has 24
  // digits, so it falls to `sheba`, where the letters are optional. `String.raw` keeps the
  // backslashes for the regular expression.
  return {
    layout: layoutFor(customer),
    ...menuOfTheApp,
    homeWallets: {
      items: homeWallets(customer).map((wallet) => ({ ...wallet, ...(isFan(customer) && TEAM_COLOURS) })),
    },
    conversion: { depositToIban: { maxLength: 11 } },
    common: {
      maxInputValue: 10_000_000_000,
      support: {
        tiksabankLogoType: "/icons/logos/tiksabank.png",
        kelvazLogoType: "/icons/logos/kelvaz.png",
        title2: "پشتیبانی تیکسابانک",
        phoneNumber: "02191001234",
        description: "همه روزه از ساعت ۸ تا ۲۰",
      },
      pattern: {
        paymentIdentifierPattern: [
          // Not the first groups of an IBAN that was written without its letters.
          String.raw`(?<card>\b\d{4}(?:[ -]?\d{4}){3}\b(?!(?:[ -]?\d{4}){2}\b))`,
          String.raw`(?<sheba>(?:\bIR[ -]?|\b)\d{2}(?:[ -]?\d){22}\b)`,
          String.raw`(?<account>\b1001-?\d{6}-?\d\b)`,
        ].join("|"),
      },
    },
    hints: {
      chargeAccountByGateway: { text: "شارژ حساب از درگاه تا ۲۴ ساعت زمان می‌برد." },
      chargeAccountByAnotherAccount: { text: "فقط از حساب‌های خودتان می‌توانید شارژ کنید." },
      chargeWalletByGateway: { text: "مبلغ بلافاصله به کیف پول واریز می‌شود.", icon: "Information", color: "info" },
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
    tiksaTransfer: {
      rules: rules("با یک بار تایید به چند کارت واریز کنید."),
      hint: { text: "مبلغ از حساب تیکسابانک شما برداشت می‌شود.", icon: "Information", color: "info" },
      info: {
        title: "بانک‌های پشتیبانی‌شده",
        mainPhotoUrl: illustrationUrl("cards"),
        description: "با یک کد تایید، هم‌زمان به چند کارت یا شبا پول بفرستید.",
        validBanksTitle: "به کارت و شبای این بانک‌ها می‌توانید انتقال دهید:",
        validBanksPhotoUrls: partnerBanks.map((name) => `/icons/banks/${encodeURIComponent(name)}`),
      },
    },
    gold: {
      intro: rules("طلای آب‌شده را از ۰٫۰۱ گرم به بالا بخرید و بفروشید."),
      rules: metalRules("طلا"),
      minimumGramAmount: 0.01,
    },
    silver: {
      intro: rules("نقره را از ۱ گرم به بالا بخرید و بفروشید."),
      rules: metalRules("نقره"),
      minimumGramAmount: 1,
    },
    investment: {
      intro: rules("در صندوق درآمد ثابت سرمایه‌گذاری کنید."),
      rules: rules(
        "واحدها به قیمت همان روز و تنها به تعداد درست خرید و فروش می‌شوند.",
        "خرید پس از پرداخت قطعی است و واحدها بی‌درنگ به دارایی شما افزوده می‌شوند.",
        "مبلغ فروش به حساب تیکسابانک شما واریز می‌شود.",
      ),
      minimumBuyAmount: 100_000,
      minimumSellAmount: 50_000,
    },
    physicalDelivery: { gold: deliveryOf("طلا"), silver: deliveryOf("نقره") },
    credit: {
      intro: {
        imageUrl: illustrationUrl("loan"),
        title: "وام آنلاین",
        sections: rules(
          "بدون مراجعه به شعبه وام بگیرید.",
          "طلا، نقره یا واحد صندوق خود را وثیقه بگذارید؛ همچنان مال شما می‌ماند.",
          "مبلغ و مدت را انتخاب و قرارداد را در همین برنامه امضا کنید.",
        ),
      },
      introDescription: "پول لازم دارید ولی نمی‌خواهید سرمایه خود را بفروشید؟",
      introHint: { text: "با پرداخت به‌موقع اقساط، وثیقه شما پس از تسویه آزاد می‌شود.", color: "info" },
      maxAmountGuide: {
        title: "حداکثر مبلغ تسهیلات",
        sections: [
          {
            title: "از ارزش وثیقه",
            description: "بانک درصدی از ارزش روز هر دارایی را وام می‌دهد؛ درصد کنار نام آن آمده است.",
          },
          { title: "تا سقف وام", description: "هر نوع وام سقفی دارد که وثیقه بیشتر آن را بالاتر نمی‌برد." },
        ],
      },
    },
    registration: {
      waitingMessage: {
        title: "حساب شما در حال ساخت است",
        text: "بررسی اطلاعات چند لحظه زمان می‌برد. لطفاً همین‌جا بمانید.",
      },
      bankBranchRequiredMessage: {
        title: "مراجعه به شعبه لازم است",
        text: "برای ادامه افتتاح حساب، با کارت ملی خود به نزدیک‌ترین شعبه بانک کلواز بروید.",
      },
    },
    prediction: { intro: rules("نتیجه بازی‌ها را پیش‌بینی کنید و جایزه بگیرید.") },
    card: {
      reactivation: { intro: rules("کارت شما بی‌درنگ پس از پرداخت کارمزد دوباره فعال می‌شود."), fee: REACTIVATION_FEE },
      temporaryDeactivation: {
        intro: rules(
          "تا فعال‌سازی دوباره، برداشت و خرید با کارت ممکن نیست.",
          "موجودی حساب شما دست نمی‌خورد و از حساب می‌توانید پول بفرستید.",
        ),
        fee: BLOCKING_FEE,
      },
      vipCard: {
        intro: {
          imageUrl: illustrationUrl("card"),
          title: "کارت هواداری",
          sections: rules("کارت بانکی شما با طرح تیم محبوبتان.", "کارت تازه را به نشانی خودتان می‌فرستیم."),
        },
      },
    },
    permanentCardDeactivation: {
      rules: rules(
        "کارت برای همیشه بسته می‌شود و این کار بازگشت‌پذیر نیست.",
        "حساب شما باز می‌ماند و می‌توانید کارت تازه‌ای درخواست کنید.",
      ),
    },
    charity: {
      quickAmounts: [500_000, 1_000_000, 2_000_000],
      intro: {
        imageUrl: illustrationUrl("charity"),
        title: "با هم، مهربان‌تر",
        sections: rules("به پویشی که دوست دارید بپیوندید، یا یک‌راست به خیریه‌ای کمک کنید."),
      },
    },
    club: {
      minimumConversionScore: MINIMUM_SCORE,
      conversionHint: {
        text: "ارزش امتیازها به حساب تیکسابانک شما واریز می‌شود.",
        icon: "Information",
        color: "info",
      },
    },
    referral: {
      intro: {
        imageUrl: illustrationUrl("invite"),
        title: "دعوت از دوستان",
        sections: rules("کد دعوت خود را بفرستید و هدیه بگیرید."),
      },
    },
    featureFlags: { ai: { voiceToText: { enabled: true } }, drawSignature: { enabled: true } },
    ai: {
      starters: [
        { title: "موجودی من", message: "موجودی حساب و کیف پول من چقدر است؟" },
        { title: "آخرین پرداخت‌ها", message: "آخرین پرداخت‌های من را نشان بده." },
        { title: "پرداخت قبض برق", message: "می‌خواهم قبض برق خانه را پرداخت کنم." },
        { title: "انتقال پول", message: "چطور می‌توانم پول انتقال بدهم؟" },
      ],
    },
  };
}

export function config(router: Router) {
  // Answers callers who have not signed in as well. `call.customer` is read just when an
  // authorization header is present; otherwise the customer is undefined, which `layoutFor`,
  // `homeWallets` and `isFan` all have to accept, and the home list comes without wallets.
  router.on<typeof getConfigs>("GET", "/gw/v1/config", (call) =>
    configFor(call.headers.authorization ? call.customer : undefined),
  );
}

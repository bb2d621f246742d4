/*
 * Lays out services as sections and sliders for four pages: home, all, investment and fandom.
 * Small builders fill in the fields that services share, and many services are made once, when the
 * module loads, then put into several pages by layoutFor. Those pages share the same objects, and
 * layoutFor depends on that when it picks services out by identity. Only home differs between
 * customers.
 */
import type { Layout, LayoutSection, LayoutService } from "@/core/service-actions";
import type { Customer } from "./customers";
import { iconUrl, type Drawing } from "./pictures";

/** The pages of services, as the bank lays them out for a customer. */

const inApp = (
  name: string,
  persianName: string,
  icon: Drawing,
  url = "",
  extra: Partial<LayoutService> = {},
): LayoutService => ({
  name,
  persianName,
  iconUrl: iconUrl(icon),
  imageUrl: "",
  comingSoon: false,
  actionType: "IN_APP",
  url,
  ...extra,
});

/**
 * extra is spread last in inApp, so this action type replaces IN_APP.
 */
const comingSoon = (name: string, persianName: string, icon: Drawing) =>
  inApp(name, persianName, icon, "", { comingSoon: true, actionType: "UNIMPLEMENTED" });
const merchant = (name: string, persianName: string, icon: Drawing) =>
  inApp(name, persianName, icon, "", { actionType: "MERCHANT_WEB_VIEW" });

/**
 * Sliders don't come from here: layoutFor writes them out, with slides in place of services and a
 * height of 140.
 */
const section = (headerName: string, services: LayoutService[]): LayoutSection => ({
  type: "SERVICE_SET",
  headerName,
  height: 40,
  services,
});

/**
 * name does three jobs: it names the service, picks the icon and names the banner, so "gold" needs
 * a drawing of that name and leads to /icons/banners/gold.svg.
 */
const slide = (name: Drawing, title: string, url: string): LayoutService =>
  inApp(name, title, name, url, { imageUrl: `/icons/banners/${name}.svg` });

const goldSlide = slide("gold", "از یک میلیون ریال طلا بخرید", "/investment/gold");
const inviteSlide = slide("invite", "دوستانتان را دعوت کنید", "/settings/invite");
/**
 * Built with inApp directly, because its name, its icon and its banner file all differ, which
 * slide can't express.
 */
const leagueSlide = inApp("banner_league_table", "جدول لیگ", "match", "", { imageUrl: "/icons/banners/league.svg" });
const loanSlide = slide("loan", "وام آنلاین، بدون مراجعه", "/credit");

/**
 * The same array stands on home and on the page of everything, so a change here shows in both.
 */
const transfers = [
  inApp("smart_transfer", "انتقال هوشمند", "transfer", "/smart-transfer"),
  inApp("group_transfer", "انتقال گروهی", "group"),
  inApp("kart_be_chand", "کارت به چند کارت", "cards", "/group-transfer/card"),
  inApp("conversion", "تبدیل شبا و حساب", "conversion"),
];
const recharges = [inApp("sim_charge", "شارژ سیم‌کارت", "sim"), inApp("internet_package", "بسته اینترنت", "internet")];
const fund = inApp("invest", "صندوق سرمایه‌گذاری", "fund");
const metals = [
  inApp("buying_gold", "خرید طلا", "gold", "/investment/gold"),
  inApp("buying_silver", "خرید نقره", "silver", "/investment/silver"),
];
const history = inApp("activity_history", "تراکنش‌ها", "history");
const referral = inApp("referral", "دعوت از دوستان", "invite", "/settings/invite");
const charity = inApp("charity", "تیکسایار", "charity", "/tiksayari");
const club = inApp("vip_club", "باشگاه مشتریان", "club", "/club");
const dailyProfit = inApp("profit_on_balance", "ورساک", "fund");
const fanCard = inApp("ISSUE_VIP_CARD", "کارت هواداری", "card");
const prediction = merchant("prediction", "پیش‌بینی", "match");
const league = [inApp("league_table", "جدول لیگ برتر", "match"), inApp("match_scores", "نتایج بازی‌ها", "match")];
const support = inApp("support", "تماس با ما", "landline", "tel:02191001234", { actionType: "EXTERNAL" });

/**
 * Built once and handed to each customer alike, so nobody may change it in place. Some services,
 * such as bill_payment and credit, are made here and again in layoutFor: a new title or url has to
 * be entered in both.
 */
const everything: LayoutSection[] = [
  section("انتقال وجه", transfers),
  section("قبض", [
    inApp("bill_payment", "پرداخت قبض", "bill"),
    inApp("electricity_bill", "قبض برق", "power"),
    inApp("water_bill", "قبض آب", "water"),
    inApp("gas_bill", "قبض گاز", "gas"),
    inApp("phone_bill", "قبض تلفن ثابت", "landline"),
    inApp("mobile_bill", "قبض تلفن همراه", "phone"),
    inApp("other_bill", "سایر قبض‌ها", "bill"),
  ]),
  section("شارژ و اینترنت", recharges),
  section("حساب و کیف پول", [
    inApp("account_charge", "افزایش موجودی حساب", "loan", "/account/charge"),
    inApp("wallet", "کیف پول تیکسا", "wallet", "/wallet/ordinary"),
    inApp("sms_push", "پیامک برداشت و واریز", "phone", "/account/sms"),
    history,
    inApp("archive", "بایگانی", "history", "/archive"),
  ]),
  section("کارت", [
    inApp("issue_card", "صدور کارت بانکی", "card", "/issue-card"),
    fanCard,
    inApp("card_activation", "فعال‌سازی کارت", "card", "/cards/activate"),
    inApp("card_tracking", "پیگیری ارسال کارت", "delivery", "/cards/tracking"),
  ]),
  section("سرمایه‌گذاری", [
    fund,
    dailyProfit,
    ...metals,
    inApp("physical_delivery_gold", "تحویل فیزیکی طلا", "delivery"),
    inApp("physical_delivery_silver", "تحویل فیزیکی نقره", "delivery"),
  ]),
  section("وام", [
    inApp("credit", "وام", "loan", "/credit"),
    inApp("loan_types", "انواع وام", "loan", "/credit/types"),
    inApp("loan_installments", "اقساط من", "loan", "/credit/installments"),
  ]),
  section("باشگاه و هواداری", [club, prediction, ...league]),
  section("خودرو و سفر", [
    merchant("car_tolls", "عوارض آزادراهی", "car"),
    comingSoon("car_fines", "خلافی خودرو", "car"),
    merchant("insurance", "بیمه شخص ثالث", "umbrella"),
    merchant("travel_insurance", "بیمه مسافرتی", "umbrella"),
    comingSoon("flight", "بلیت هواپیما", "plane"),
    inApp("train_ticket", "بلیت قطار", "ticket", "", { actionType: "UPDATE_REQUIRED" }),
  ]),
  section("نیکوکاری و دوستان", [charity, referral]),
  section("پشتیبانی", [inApp("assistant", "دستیار هوشمند", "chat", "/ai"), support]),
];

/**
 * Without a customer the chain ends in undefined, which counts as no fan.
 */
export const isFan = (customer: Customer | undefined) => customer?.profile.settings.layout === "KORVANTIS";

/**
 * Works without a customer too: home then has no fan section, and the link of the unpaid bill ends
 * after /payment/. With one, the first "user" in the user id becomes "bill", so "user-1" would
 * lead to /payment/bill-1.
 */
export function layoutFor(customer: Customer | undefined): Layout {
  const fanServices = [...league, prediction, fanCard];
  // Fans get fanCard and prediction in their own section at the top, so the last section of home
  // drops them and keeps six of these eight. includes compares references: a service made anew by
  // inApp, even with the same fields, would stay and show twice.
  const more = [history, referral, charity, club, dailyProfit, fanCard, prediction, support];
  return {
    home: [
      ...(isFan(customer) ? [section("هواداری", fanServices)] : []),
      section("انتقال وجه", transfers),
      { type: "SLIDER", height: 140, slides: [goldSlide, inviteSlide, loanSlide] },
      section("پرداخت", [
        inApp(
          "pending_bill",
          "قبض پرداخت‌نشده",
          "invoice",
          `/payment/${customer?.userId.replace("user", "bill") ?? ""}`,
        ),
        inApp("bill_payment", "پرداخت قبض", "bill"),
        ...recharges,
      ]),
      section("سرمایه‌گذاری و وام", [...metals, fund, inApp("credit", "وام", "loan", "/credit")]),
      section("بیشتر", isFan(customer) ? more.filter((service) => !fanServices.includes(service)) : more),
    ],
    all: everything,
    investment: [
      section("سرمایه‌گذاری", [...metals, fund, dailyProfit]),
      { type: "SLIDER", height: 140, slides: [goldSlide] },
      section("تحویل فیزیکی", [
        inApp("physical_delivery_gold", "تحویل طلا", "delivery"),
        inApp("physical_delivery_silver", "تحویل نقره", "delivery"),
      ]),
    ],
    fandom: [
      { type: "SLIDER", height: 140, slides: [leagueSlide] },
      section("لیگ", league),
      section("هواداران", [prediction, fanCard, club]),
    ],
  };
}

import type { Layout, LayoutSection, LayoutService } from "@/core/service-actions";
import type { Customer } from "./customers";

/** The pages of services, as the bank lays them out for a customer. */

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

const comingSoon = (name: string, persianName: string) =>
  inApp(name, persianName, "", { comingSoon: true, actionType: "UNIMPLEMENTED" });
const merchant = (name: string, persianName: string) =>
  inApp(name, persianName, "", { actionType: "MERCHANT_WEB_VIEW" });

const section = (headerName: string, services: LayoutService[]): LayoutSection => ({
  type: "SERVICE_SET",
  headerName,
  height: 40,
  services,
});

const slide = (name: string, title: string, url: string): LayoutService =>
  inApp(name, title, url, { imageUrl: `/icons/banners/${name}.svg` });

const goldSlide = slide("gold", "از ده هزار تومان طلا بخرید", "/investment/gold");
const inviteSlide = slide("invite", "دوستانتان را دعوت کنید", "/settings/invite");
const leagueSlide = inApp("banner_league_table", "جدول لیگ", "", { imageUrl: "/icons/banners/league.svg" });
const loanSlide = slide("loan", "وام آنلاین، بدون مراجعه", "/credit");

const transfers = [
  inApp("smart_transfer", "انتقال هوشمند", "/smart-transfer"),
  inApp("group_transfer", "انتقال گروهی"),
  inApp("kart_be_chand", "کارت به چند کارت", "/group-transfer/card"),
  inApp("conversion", "تبدیل شبا و حساب"),
];
const recharges = [inApp("sim_charge", "شارژ سیم‌کارت"), inApp("internet_package", "بسته اینترنت")];
const fund = inApp("invest", "صندوق سرمایه‌گذاری");
const metals = [
  inApp("buying_gold", "خرید طلا", "/investment/gold"),
  inApp("buying_silver", "خرید نقره", "/investment/silver"),
];
const history = inApp("activity_history", "تراکنش‌ها");
const referral = inApp("referral", "دعوت از دوستان", "/settings/invite");
const charity = inApp("charity", "تیکسایار", "/tiksayari");
const club = inApp("vip_club", "باشگاه مشتریان", "/club");
const dailyProfit = inApp("profit_on_balance", "ورساک", "", { iconUrl: "/icons/services/fund.svg" });
const fanCard = inApp("ISSUE_VIP_CARD", "کارت هواداری", "", { iconUrl: "/icons/services/card.svg" });
const prediction = merchant("prediction", "پیش‌بینی");
const league = [inApp("league_table", "جدول لیگ برتر"), inApp("match_scores", "نتایج بازی‌ها")];
const support = inApp("support", "تماس با ما", "tel:02191001234", { actionType: "EXTERNAL" });

const everything: LayoutSection[] = [
  section("انتقال وجه", transfers),
  section("قبض", [
    inApp("bill_payment", "پرداخت قبض"),
    inApp("electricity_bill", "قبض برق"),
    inApp("water_bill", "قبض آب"),
    inApp("gas_bill", "قبض گاز"),
    inApp("phone_bill", "قبض تلفن ثابت"),
    inApp("mobile_bill", "قبض تلفن همراه"),
    inApp("other_bill", "سایر قبض‌ها"),
  ]),
  section("شارژ و اینترنت", recharges),
  section("حساب و کیف پول", [
    inApp("account_charge", "افزایش موجودی حساب", "/account/charge"),
    inApp("wallet", "کیف پول تیکسا", "/wallet/ordinary"),
    inApp("sms_push", "پیامک برداشت و واریز", "/account/sms"),
    history,
    inApp("archive", "رسیدها", "/archive"),
  ]),
  section("کارت", [
    inApp("issue_card", "صدور کارت بانکی", "/issue-card"),
    fanCard,
    inApp("card_activation", "فعال‌سازی کارت", "/cards/activate"),
    inApp("card_tracking", "پیگیری ارسال کارت", "/cards/tracking"),
  ]),
  section("سرمایه‌گذاری", [
    fund,
    dailyProfit,
    ...metals,
    inApp("physical_delivery_gold", "تحویل فیزیکی طلا"),
    inApp("physical_delivery_silver", "تحویل فیزیکی نقره"),
  ]),
  section("وام", [
    inApp("credit", "وام", "/credit"),
    inApp("loan_types", "انواع وام", "/credit/types"),
    inApp("loan_installments", "اقساط من", "/credit/installments"),
  ]),
  section("باشگاه و هواداری", [club, prediction, ...league]),
  section("خودرو و سفر", [
    merchant("car_tolls", "عوارض آزادراهی"),
    comingSoon("car_fines", "خلافی خودرو"),
    merchant("insurance", "بیمه شخص ثالث"),
    merchant("travel_insurance", "بیمه مسافرتی"),
    comingSoon("flight", "بلیت هواپیما"),
    inApp("train_ticket", "بلیت قطار", "", { actionType: "UPDATE_REQUIRED" }),
  ]),
  section("نیکوکاری و دوستان", [charity, referral]),
  section("پشتیبانی", [inApp("assistant", "دستیار هوشمند", "/ai"), support]),
];

export const isFan = (customer: Customer | undefined) => customer?.profile.settings.layout === "KORVANTIS";

export function layoutFor(customer: Customer | undefined): Layout {
  const fanServices = [...league, prediction, fanCard];
  const more = [history, referral, charity, club, dailyProfit, fanCard, prediction, support];
  return {
    home: [
      ...(isFan(customer) ? [section("هواداری", fanServices)] : []),
      section("انتقال وجه", transfers),
      { type: "SLIDER", height: 140, slides: [goldSlide, inviteSlide, loanSlide] },
      section("پرداخت", [
        inApp("pending_bill", "قبض پرداخت‌نشده", `/payment/${customer?.userId.replace("user", "bill") ?? ""}`),
        inApp("bill_payment", "پرداخت قبض"),
        ...recharges,
      ]),
      section("سرمایه‌گذاری و وام", [...metals, fund, inApp("credit", "وام", "/credit")]),
      section("بیشتر", isFan(customer) ? more.filter((service) => !fanServices.includes(service)) : more),
    ],
    all: everything,
    investment: [
      section("سرمایه‌گذاری", [...metals, fund, dailyProfit]),
      { type: "SLIDER", height: 140, slides: [goldSlide] },
      section("تحویل فیزیکی", [
        inApp("physical_delivery_gold", "تحویل طلا"),
        inApp("physical_delivery_silver", "تحویل نقره"),
      ]),
    ],
    fandom: [
      { type: "SLIDER", height: 140, slides: [leagueSlide] },
      section("لیگ", league),
      section("هواداران", [prediction, fanCard, club]),
    ],
  };
}

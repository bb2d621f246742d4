/*
 * Supplies the charities and fundraising campaigns that the demo bank starts with. Short rows are
 * turned into full records: `charities` is built once on load, while `seedCampaigns` makes new
 * campaign objects at each call. Ids come from a row's position, counted from 1, and campaigns
 * point at charities through those ids. The order of both lists is therefore part of the data, and
 * new rows belong at the end.
 */
import type { CampaignState } from "@/screens/charity/api";

export interface Charity {
  id: string;
  name: string;
  description: string;
  about?: string;
  website?: string;
  /** Names its picture. */
  emblem?: string;
  /**
   * Absent, like `most`, on the last charity, so a reader of this record can't count on either
   * limit.
   */
  least?: number;
  most?: number;
  quickAmounts?: number[];
}

export interface Campaign {
  id: string;
  /**
   * Has to match an id made from the position in `names`: "charity-5" is the fifth row, the one
   * with the "drop" emblem. Nothing here checks it.
   */
  charityId: string;
  title: string;
  /** Names the banner. */
  scene?: string;
  description?: string;
  state: CampaignState;
  /** Some raise money without a goal. */
  target?: number;
  /**
   * May pass `target` without ending the campaign: the one for "charity-2" stands at 6.48 of 6
   * billion, or 108 percent, and is still "ACTIVE". It may also be 0.
   */
  raised: number;
  contributors: number;
  /**
   * Required even for campaigns that have ended, whereas `most` may be missing.
   */
  least: number;
  most?: number;
  quickAmounts?: number[];
  hint?: string;
}

/**
 * The first row becomes "charity-1" with the emblem "school-0": the id counts from 1, the emblem
 * from 0. The fourth entry is spread over the defaults last and so wins. That holds for an
 * explicit `undefined` too, which is how the last row loses the limits of 10,000 and 500,000,000
 * that the others receive; leaving the keys out would keep them.
 */
const names: [emblem: string | undefined, name: string, description: string, more?: Partial<Charity>][] = [
  [
    "school",
    "بنیاد مهر باران",
    "ساخت و بازسازی مدرسه در روستاهای دورافتاده",
    {
      about:
        "بنیاد مهر باران از سال ۱۳۸۵ تا امروز ۱۲۴ مدرسه در روستاهای دورافتاده ساخته یا بازسازی کرده است. همه هزینه‌های اداری را هیئت امنا می‌پردازد و کمک شما تا آخرین ریال به ساخت مدرسه می‌رسد.",
      website: "https://example.com/",
      quickAmounts: [200_000, 500_000, 1_000_000],
    },
  ],
  ["doctor", "خانه امید کودکان", "حمایت از درمان کودکان بیمار و همراهی با خانواده‌هایشان"],
  ["soup", "سفره مهربانی", "پخت و رساندن غذای گرم به خانواده‌های نیازمند"],
  ["tree", "یاران زمین سبز", "کاشت درخت و احیای جنگل‌ها"],
  ["drop", "آب و آبادانی", "آب آشامیدنی سالم برای روستاهای کم‌آب"],
  ["doctor", "موسسه نیکوکاری حمایت از بیماران خاص و خانواده‌های آنان در استان‌های مرزی", "دارو، درمان و اسکان بیماران"],
  ["house", "سرپناه", "ساخت خانه برای خانواده‌های آسیب‌دیده از زلزله و سیل"],
  ["book", "کتابخانه همراه", "رساندن کتاب به کودکان مناطق محروم"],
  ["snow", "پناه زمستان", "پوشاک و وسایل گرمایشی برای روزهای سرد"],
  ["hearts", "دستان توانا", "آموزش مهارت و اشتغال زنان سرپرست خانوار"],
  ["hearts", "همراه سالمندان", "پرستاری و هم‌صحبتی با سالمندان تنها"],
  ["book", "نغمه مهر", "آموزش هنر و موسیقی به کودکان کار"],
  ["wheelchair", "گام نخست", "توان‌بخشی و وسایل کمکی برای معلولان"],
  ["school", "نیک‌اندیشان فردا", "بورسیه تحصیلی برای دانش‌آموزان کوشا"],
  ["house", "آشیانه", "نگهداری از کودکان بی‌سرپرست"],
  ["doctor", "روشنای دیده", "جراحی رایگان چشم در مناطق محروم"],
  ["hearts", "مهر مادر", "مراقبت از مادران باردار و نوزادان"],
  ["paw", "دوستان حیات وحش", "نجات و درمان جانوران آسیب‌دیده"],
  ["soup", "نان و نمک", "بسته‌های غذایی ماهانه برای خانواده‌ها"],
  ["hearts", "آوای امید", "کاشت حلزون و گفتاردرمانی برای کودکان ناشنوا"],
  ["ribbon", "پیوند زندگی", "فرهنگ‌سازی اهدای عضو و یاری گیرندگان"],
  [undefined, "همسایه خوب", "", { least: undefined, most: undefined }],
];

/** More than one page of them, and not every one with all that a charity can have. */
export const charities = names.map<Charity>(([emblem, name, description, more], at) => ({
  id: `charity-${at + 1}`,
  name,
  description,
  emblem: emblem && `${emblem}-${at}`,
  least: 10_000,
  most: 500_000_000,
  ...more,
}));

/**
 * `as const` keeps the state as the literal "ACTIVE" rather than any string, which the campaign
 * type needs. Rows spread this first, so a field written after it wins: the water campaign raises
 * `least` from 10,000 to 100,000.
 */
const running = { state: "ACTIVE", least: 10_000, most: 1_000_000_000 } as const;
const ended = { state: "PAST", least: 10_000 } as const;

/**
 * The ids are left out because `seedCampaigns` adds them by position. Its copies are shallow:
 * changing `raised` on one copy leaves these rows alone, but the `quickAmounts` arrays are shared,
 * so replace such an array rather than editing it in place.
 */
const campaigns: Omit<Campaign, "id">[] = [
  {
    ...running,
    charityId: "charity-1",
    title: "مدرسه‌ای برای روستای چشمه‌سار",
    scene: "school",
    description:
      "دانش‌آموزان چشمه‌سار هر روز پنج کیلومتر پیاده تا مدرسه روستای همسایه می‌روند. با کمک شما مدرسه‌ای شش‌کلاسه با آزمایشگاه و حیاط بازی در خود روستا می‌سازیم.",
    target: 8_000_000_000,
    raised: 5_240_000_000,
    contributors: 3_812,
    quickAmounts: [500_000, 1_000_000, 5_000_000],
    hint: "ساخت مدرسه از ابتدای بهار آغاز می‌شود و گزارش آن را همین‌جا می‌خوانید.",
  },
  {
    ...running,
    charityId: "charity-3",
    title: "یک وعده غذای گرم",
    scene: "food",
    description: "هزینه هر وعده غذای گرم ۵۰۰ هزار ریال است. هر شب برای ۶۰۰ خانواده غذا می‌پزیم.",
    target: 3_000_000_000,
    raised: 2_865_000_000,
    contributors: 5_406,
  },
  {
    ...running,
    charityId: "charity-5",
    title: "آب آشامیدنی برای ده روستا",
    scene: "water",
    description: "با حفر چاه و ساخت مخزن، آب سالم به خانه ۴۲۰ خانواده می‌رسد.",
    target: 12_000_000_000,
    raised: 3_120_000_000,
    contributors: 1_930,
    least: 100_000,
  },
  {
    ...running,
    charityId: "charity-2",
    title: "تپش دوباره قلب‌های کوچک",
    scene: "health",
    description: "هزینه جراحی قلب ۱۵ کودک که در نوبت درمان هستند.",
    target: 6_000_000_000,
    raised: 6_480_000_000,
    contributors: 7_215,
  },
  {
    ...running,
    charityId: "charity-4",
    title: "هر نفر، یک درخت",
    scene: "forest",
    description: "با هر ۳۰۰ هزار ریال یک نهال بلوط در زاگرس کاشته می‌شود و تا سه سال از آن نگهداری می‌کنیم.",
    raised: 945_000_000,
    contributors: 2_088,
    quickAmounts: [300_000, 900_000, 3_000_000],
  },
  {
    ...running,
    charityId: "charity-8",
    title: "کتاب برای مدرسه‌های عشایری",
    scene: "books",
    target: 900_000_000,
    raised: 0,
    contributors: 0,
  },
  {
    ...running,
    charityId: "charity-6",
    title: "تامین داروی سه‌ماهه بیماران خاص در استان‌های مرزی کشور",
    description: "داروی سه ماه ۲۳۰ بیمار را پیش از زمستان آماده می‌کنیم.",
    target: 20_000_000_000,
    raised: 11_400_000_000,
    contributors: 4_120,
  },
  {
    ...running,
    charityId: "charity-1",
    title: "نیمکت نو برای کلاس‌ها",
    scene: "books",
    description: "هر نیمکت دونفره ۱۲ میلیون ریال هزینه دارد.",
    target: 1_500_000_000,
    raised: 480_000_000,
    contributors: 512,
  },
  {
    ...ended,
    charityId: "charity-9",
    title: "زمستان گرم",
    scene: "winter",
    description: "۱٬۲۰۰ خانواده پیش از رسیدن سرما بخاری و پتو گرفتند. از همراهی شما سپاسگزاریم.",
    target: 4_000_000_000,
    raised: 4_350_000_000,
    contributors: 6_034,
  },
  {
    ...ended,
    charityId: "charity-7",
    title: "خانه‌ای پس از زلزله",
    scene: "village",
    description: "۴۵ خانه ساخته شد و به خانواده‌ها رسید.",
    target: 15_000_000_000,
    raised: 13_200_000_000,
    contributors: 9_871,
  },
];

/** Each of the bank's days begins with these. */
export const seedCampaigns = () =>
  campaigns.map<Campaign>((campaign, at) => ({ ...campaign, id: `campaign-${at + 1}` }));

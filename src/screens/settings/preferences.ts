/*
 * Holds the tones and layouts on offer, with the texts and pictures that the lists show. Lists and
 * settings rows read the same arrays, so an entry added here appears in the sheet and its title in
 * the row. The order here is the order on the screen.
 */
import type { ComponentType } from "react";
import type { ProfileLayoutEnum, ProfileToneEnum } from "@/core/iam/types";
import { ASSET_PREFIX } from "@/core/settings";
import { Formal } from "@/icons/Formal";
import { Friendly } from "@/icons/Friendly";
import type { IconProps } from "@/icons/icon";

/** What a customer can choose; the first one of a list is its default. */
export interface PreferenceItem<Id extends string> {
  /**
   * Sent to the bank as the choice and compared with the saved value, so it must be a member of
   * the enum.
   */
  id: Id;
  title: string;
  description: string;
}

interface ThemeItem extends PreferenceItem<ProfileLayoutEnum> {
  /** Address of a remote picture. */
  image: string;
}

interface ToneItem extends PreferenceItem<ProfileToneEnum> {
  /**
   * A component and not an address, as the tone list renders it with a theme colour.
   */
  image: ComponentType<IconProps>;
}

/**
 * The tuple type demands at least one entry, so THEME_ITEMS[0] is known to exist. The settings row
 * uses it as preset and the theme list as fallback; moving another entry to the front changes
 * both.
 */
export const THEME_ITEMS: [ThemeItem, ...ThemeItem[]] = [
  {
    id: "NORMAL",
    title: "تیکسابانک",
    image: `${ASSET_PREFIX}/icons/pages/tiksabank-layout.svg`,
    description:
      "با فعال‌سازی حالت تیکسابانک، تمرکز برنامه روی قسمت‌های مالی و خدمات‌رسانی دیجیتال و هوشمند خواهد بود.",
  },
  {
    id: "KORVANTIS",
    title: "هواداری",
    image: `${ASSET_PREFIX}/icons/pages/fan-layout.svg`,
    description:
      "با فعال‌سازی پوسته فوتبالی، فضای اپ برات فوتبالی می‌شه و بخش «هواداری» هم به تجربه‌ت اضافه می‌شه؛ همه‌چیز با حال‌وهوای تیم محبوبت، دقیقاً به سبک تو.",
  },
];

export const TONE_ITEMS: [ToneItem, ...ToneItem[]] = [
  {
    id: "FORMAL",
    title: "رسمی",
    image: Formal,
    description:
      "پیام‌ها رسمی، مودب و دقیق هستن. بدون ایموجی یا اصطلاحات خودمانی. مناسب موقعیت‌های حرفه‌ای یا زمانی که انتظار ارتباط جدی‌تری داری.",
  },
  {
    id: "FRIENDLY",
    title: "دوستانه",
    image: Friendly,
    description:
      "پیام‌ها با لحنی صمیمی و غیررسمی نوشته می‌شن. ساده، گرم و دوستانه، گاهی همراه با ایموجی یا شوخی ملایم. برای وقتی که ارتباط راحت و خودمونی رو ترجیح می‌دی.",
  },
];

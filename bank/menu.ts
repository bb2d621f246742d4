/*
 * Holds fixed content for the app's remote configuration: the side menu's rows, the social media
 * links and the ways to contact the bank. Three small builders shape the entries, so the data
 * below them states just what differs. Nothing here depends on a customer or on the state of the
 * bank.
 */
import type { ContactUsItem, MenuConfigItem, RemoteConfig } from "@/core/remote-config";

/**
 * The action type is fixed to IN_APP, so url has to be a route of the app, such as /archive.
 */
const item = (key: string, title: string, icon: string, url: string): MenuConfigItem => ({
  key,
  title,
  icon,
  action: { actionType: "IN_APP", url },
});

/**
 * Spreads more last, so it can add fields and also replace the four before it. Left out, it adds
 * nothing: the sms entry therefore has no action. shareValue may differ from value, as with the
 * phone, which shows Persian digits but shares Latin ones.
 */
const contact = (key: string, icon: string, title: string, value: string, more?: Partial<ContactUsItem>) => ({
  key,
  icon,
  title,
  value,
  ...more,
});

/**
 * Sets no actionType, unlike the rows of the menu.
 */
const social = (icon: string, url: string) => ({ icon, action: { url } });

/** The rows of the side menu, and where the bank can be reached. */
export const menuOfTheApp: Pick<RemoteConfig, "menu" | "socialMedia" | "contactUs"> = {
  menu: {
    items: [
      item("app_settings", "تنظیمات برنامه", "Setting", "/settings/app"),
      item("favorites", "علاقه‌مندی‌ها", "ContactsManagement", "/settings/favorites"),
      item("receipts", "بایگانی", "Receipt", "/archive"),
      item("referral", "دعوت از دوستان", "Invitation", "/settings/invite"),
      item("contact_us", "ارتباط با ما", "Phone", "/settings/contact-us"),
      item("policies", "قوانین و مقررات", "Rules", "/settings/policies"),
      item("update", "به‌روزرسانی", "UpToDate", "/settings/update"),
    ],
  },
  socialMedia: {
    items: [
      social("Instagram", "https://instagram.example/tiksabank"),
      social("Telegram", "https://telegram.example/tiksabank"),
      social("Bale", "https://bale.example/tiksabank"),
      social("Linkedin", "https://linkedin.example/company/tiksabank"),
    ],
  },
  contactUs: {
    items: [
      contact("phone", "Phone", "مرکز تماس", "۰۲۱-۹۱۰۰۱۲۳۴", {
        description: "همه روزه از ساعت ۸ تا ۲۰",
        shareValue: "02191001234",
        copyable: true,
        action: { actionType: "EXTERNAL", url: "tel:02191001234" },
      }),
      contact("email", "Text", "ایمیل", "support@tiksabank.example", {
        copyable: true,
        action: { actionType: "EXTERNAL", url: "mailto:support@tiksabank.example" },
      }),
      contact("address", "Pin", "دفتر مرکزی", "تهران، خیابان ولیعصر، بالاتر از پارک ساعی، پلاک ۲۳۱۰", {
        description: "کد پستی ۱۵۱۱۷۴۳۸۵۱",
        shareValue: "تهران، خیابان ولیعصر، بالاتر از پارک ساعی، پلاک ۲۳۱۰، کد پستی ۱۵۱۱۷۴۳۸۵۱",
      }),
      contact("sms", "NotificationSetting", "سامانه پیامکی", "۳۰۰۰۹۱۲۳"),
    ],
    hint: {
      text: "کارشناسان ما هیچ‌گاه رمز عبور یا کد تایید شما را نمی‌پرسند.",
      icon: "Information",
      color: "warning",
    },
  },
};

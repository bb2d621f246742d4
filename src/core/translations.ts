/**
 * Keeps shared Persian texts under flat keys and lets `t` fill their gaps. A key is looked up
 * whole, so the colon and the dots in it are plain characters, and the type of `key` turns a
 * misspelt or removed one into a type error. The replacement is a function because a replacement
 * string would give `$&` in a customer's name a meaning. With `{ name: "علی" }`, "{{name}} حساب…"
 * becomes "علی حساب…"; without a value the gap stays as written, while an empty text does fill it.
 * Filled-in values aren't searched for gaps again.
 */
const texts = {
  "common:buttons.submitAndContinue": "ثبت و ادامه",
  "common:buttons.submit": "تایید",
  "common:buttons.selectAndContinue": "انتخاب و ادامه",
  "common:buttons.continue": "ادامه",
  "common:buttons.inquire": "استعلام",
  "common:buttons.clear": "پاکسازی",
  "common:buttons.later": "فعلا نه",
  "common:buttons.back": "بازگشت",
  "common:buttons.add": "افزودن",
  "common:buttons.goToTiksabank": "ورود به تِیکسابانک",
  "common:buttons.issueCard": "صدور کارت",
  "common:buttons.openAccount": "افتتاح حساب",
  "common:buttons.returnToHome": "بازگشت به خانه",
  "issueCard:index.title": "انتخاب طرح کارت",
  "issueCard:index.description": "برای تکمیل فرآیند صدور کارت روی ادامه کلیک کنید.",
  "issueCard:selectCard.title": "انتخاب کارت",
  "issueCard:selectCard.description":
    "طرح کارت مورد پسند خود را از میان طرح‌های زیر انتخاب کنید و دکمه ثبت و ادامه را بزنید.",
  "issueCard:shipment.title": "درخواست تحویل کارت",
  "issueCard:shipment.description":
    "برای دریافت تیکسابانک کارت، لطفاً با زدن دکمه افزودن آدرس آدرس مورد نظر خود را وارد کنید.",
  "issueCard:shipment.caption":
    "شما می‌توانید از آدرس ثبت شده در حساب بانکی خود استفاده کرده و یا آدرس دیگری را وارد کنید.",
  "issueCard:shipment.buttons.newAddress": "افزودن آدرس جدید",
  "issueCard:confirmation.title": "تایید سفارش کارت",
  "issueCard:confirmation.description":
    "کارت تِیکسابانک با مشخصات زیر برای شما ارسال خواهد شد.\nارسال کارت معمولا بین ۱ تا ۴ روز کاری زمان خواهد برد.",
  "issueCard:confirmation.addressTitle": "آدرس تحویل کارت",
  "issueCard:confirmation.buttons.confirmAndPay": "تایید و پرداخت",
  "issueCard:success.title": "سفارش کارت موفق",
  "issueCard:success.description": "سفارش تیکسابانک کارت شما با موفقیت ثبت شد.",
  "issueCard:success.secondaryDescription":
    "کارت شما پس از آماده‌سازی توسط شرکت پست در آدرس انتخاب شده به دست شما خواهد رسید.",
  "newAddress:index.title": "آدرس جدید",
  "openAccount:index.title": "افتتاح حساب بانکی",
  "openAccount:index.description": "جهت افتتاح حساب، مراحل زیر به ترتیب طی خواهد شد.",
  "openAccount:createAccount.title": "ایجاد حساب کاربری",
  "openAccount:setPreferences.title": "انتخاب پوسته",
  "openAccount:identity.title": "اطلاعات هویتی",
  "openAccount:esign.title": "ثبت امضا",
  "openAccount:esign.description":
    "در این مرحله با استفاده از سرویس امضای تیکسابانک امضای خود را در اپلیکیشن ترسیم کنید یا تصویر امضا، روی کاغذ سفید را بارگذاری نمایید.",
  "openAccount:esign.drawTitle": "ترسیم امضا",
  "openAccount:esign.drawScreenDescription":
    "با استفاده از سرویس امضای تیکسابانک، امضای خود را در اپلیکیشن ترسیم نمایید.",
  "openAccount:esign.clear": "پاک کردن",
  "openAccount:scanId.title": "اسکن مدارک هویتی",
  "openAccount:scanId.description": "مراحل اسکن کارت ملی را به ترتیب زیر انجام دهید.",
  "openAccount:completeInfo.title": "اطلاعات تکمیلی",
  "openAccount:completeInfo.description": "لطفاً اطلاعات مورد نیاز را تکمیل کنید.",
  "openAccount:photoVerification.title": "احراز تصویری",
  "openAccount:videoVerification.title": "احراز ویدئویی",
  "openAccount:success.title": "افتتاح حساب بانکی",
  "openAccount:success.congratulations": "تبریک!",
  "openAccount:success.description": "{{name}} حساب تِیکسابانک شما ساخته شد",
};

/** A text that several screens share, by its group and name. The values fill its gaps, such as `{{name}}`. */
export const t = (key: keyof typeof texts, values: Record<string, string> = {}) =>
  texts[key].replace(/{{(\w+)}}/g, (gap, name) => values[name] ?? gap);

/*
 * Answers two GET requests with fixed lists of texts: the rules of using the app and the
 * conditions for opening an account. Both lists are built once when the module loads, and the
 * handlers hand out the same arrays on each call, so nothing may change them in place.
 */
import type { PolicyRule } from "@/core/remote-config";
import type * as api from "@/screens/rules/api";
import type { Router } from "../http";

const rule = (title: string, description: string): PolicyRule => ({ title, description });

const appRules = [
  rule(
    "حساب کاربری",
    "هر مشتری تنها یک حساب کاربری دارد و آن را با شماره همراهی می‌سازد که به نام خودش است. با عوض شدن شماره، باید آن را در شعبه به‌روز کنید.",
  ),
  rule(
    "نگهداری از رمزها",
    "رمز عبور، کد تایید و رمزهای کارت خود را به هیچ‌کس، حتی کارکنان بانک، ندهید. مسئولیت کارهایی که با رمز شما انجام می‌شود با خود شماست.",
  ),
  rule("", "اگر گوشی شما گم شد یا کسی رمزتان را دانست، بی‌درنگ با شماره ۰۲۱۹۱۰۰۱۲۳۴ تماس بگیرید."),
  rule(
    "انتقال وجه",
    "پیش از تایید، نام گیرنده و مبلغ را بخوانید. انتقالی که انجام شده باشد تنها با رضایت گیرنده یا حکم دادگاه برمی‌گردد.",
  ),
  rule("کارمزدها", "کارمزد هر خدمت برابر تعرفه بانک مرکزی است و پیش از تایید به شما نشان داده می‌شود."),
  rule(
    "حریم خصوصی",
    "اطلاعات شما فقط برای ارائه خدمات بانکی به کار می‌رود و جز به حکم قانون در اختیار دیگران گذاشته نمی‌شود.",
  ),
];

const openAccountRules = [
  rule("", "متقاضی باید ایرانی و دست‌کم ۱۸ ساله باشد."),
  rule("", "شماره همراه باید به نام خود متقاضی باشد."),
  rule("", "کارت ملی هوشمند همراهتان باشد."),
];

/** What a customer agrees to. */
export function rules(router: Router) {
  // Neither handler takes `customer` from the call, because reading it refuses a caller without a
  // session. Someone who has no account yet can thus read the conditions.
  router.on<typeof api.getAppRules>("GET", "/gw/v1/banking/rules/app", () => ({ rules: appRules }));
  router.on<typeof api.getOpenAccountRules>("GET", "/gw/v1/banking/rules/open-account", () => ({
    rules: openAccountRules,
  }));
}

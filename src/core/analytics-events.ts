/** Each value equals its name. */
const namesOf = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };

export const ADTRACE_EVENTS = namesOf(
  "tk_signup_started",
  "tk_signup_identity_submitted",
  "tk_signup_identity_error",
  "tk_signup_otp_sent",
  "tk_signup_referral_applied",
  "tk_signup_referral_skipped",
  "tk_signup_referral_error",
  "tk_signup_birthdate_submitted",
  "tk_signup_birthdate_error",
  "tk_signup_theme_selected",
  "tk_signup_tone_selected",
  "tk_signup_theme_submitted",
  "tk_signup_signature_upload",
  "tk_signup_signature_done",
  "tk_signup_signature_error",
  "tk_signup_post_code_done",
  "tk_signup_post_code_error",
  "tk_signup_extra_info_done",
  "tk_signup_extra_info_error",
  "tk_signup_kyc_submitted",
  "tk_signup_kyc_error",

  "tk_account_submitted",
  "tk_account_approved",

  "tk_login_screen_view",
  "tk_login_success",
  "tk_login_error",
  "tk_login_otp_requested",
  "tk_login_otp_sent",
  "tk_login_otp_verified",
  "tk_login_otp_error",

  "tk_forgot_started",
  "tk_forgot_identity_verified",
  "tk_forgot_identity_error",
  "tk_forgot_otp_sent",
  "tk_forgot_otp_verified",
  "tk_forgot_otp_error",
  "tk_forgot_selfie_verified",
  "tk_forgot_selfie_error",
  "tk_forgot_password_changed",

  "tk_card_flow_started",
  "tk_card_design_selected",
  "tk_card_activation",
  "tk_card_activation_error",
  "tk_card_order_initialized",
  "tk_card_order_initialized_error",
  "tk_card_order_success",
);

export type AdtraceEvent = keyof typeof ADTRACE_EVENTS;

/** Values of the parameters `login_method`, `type` and `issue_type`. */
export const ADTRACE_LOGIN_METHOD = namesOf("password", "otp", "biometric");
export const ADTRACE_CARD_TYPE = namesOf("simple", "premium");
export const ADTRACE_ISSUE_TYPE = namesOf("issue", "reissue");

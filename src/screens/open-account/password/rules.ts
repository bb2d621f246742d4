export const PASSWORD_MIN_LENGTH = 8;

export const PASSWORD_REGEX = {
  lowercase: /[a-z]/,
  uppercase: /[A-Z]/,
  specialChar: /[-+_!@#$%^&*.,?]/,
};

export const PASSWORD_MESSAGES = {
  minLength: (length: number) => `حداقل ${length} کاراکتر باشد`,
  lowercase: () => "شامل حروف انگلیسی کوچک باشد",
  uppercase: () => "شامل حروف انگلیسی بزرگ باشد",
  uppercaseAndLowercase: () => "شامل حروف انگلیسی بزرگ و کوچک باشد",
  specialChar: () => "از علائم @-*/ استفاده شود",
};

/** Whether a text follows one rule, and how the rule reads. */
export type PasswordChecker = (text?: string) => [passed: boolean, message: string];

const holds =
  (message: string, ...patterns: RegExp[]): PasswordChecker =>
  (text = "") => [patterns.every((pattern) => pattern.test(text)), message];

const { lowercase, uppercase, specialChar } = PASSWORD_REGEX;

export const minLengthChecker =
  (length: number): PasswordChecker =>
  (text = "") => [text.length >= length, PASSWORD_MESSAGES.minLength(length)];
export const uppercaseAndLowercaseChecker = holds(PASSWORD_MESSAGES.uppercaseAndLowercase(), uppercase, lowercase);
export const specialCharChecker = holds(PASSWORD_MESSAGES.specialChar(), specialChar);

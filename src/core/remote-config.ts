import { useQuery } from "@tanstack/react-query";
import { toPayload } from "./api/error-state";
import { apiClient } from "./api/client";
import { type ConfigHint, normalizeHint } from "./config-rows";
import {
  asFigure,
  asOptionalBoolean,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  listOf,
  oneOf,
  parseArray,
  type Read,
  recordOf,
} from "./format/records";
import { TELLS_NOBODY } from "./query-client";
import { asActionType, layout, serviceAction } from "./service-layout";

export type { ConfigHint };

/** One bullet of a list of rules. */
export const policyRule = recordOf({ title: asOptionalString, description: asOptionalString, order: asOptionalNumber });
export const policyRules = extrasOf(policyRule);
export type PolicyRule = Read<typeof policyRule>;

/** Rules, steps or questions that say themselves which comes first. */
export const orderedRules = (value: unknown): PolicyRule[] =>
  parseArray(value, policyRule)
    .filter(({ title, description }) => title || description)
    .sort((one, other) => (one.order ?? 0) - (other.order ?? 0));

const intro = recordOf({ imageUrl: asOptionalString, title: asOptionalString, sections: policyRules });
export type ConfigIntro = Read<typeof intro>;

const creditGuide = recordOf({ imageUrl: asOptionalString, title: asOptionalString, sections: orderedRules });
export type CreditGuide = Read<typeof creditGuide>;

const credit = recordOf({
  intro: creditGuide,
  introDescription: asOptionalString,
  introHint: normalizeHint,
  maxAmountGuide: creditGuide,
});
export type CreditConfig = Read<typeof credit>;

/** A button of the home header. */
const homeWalletActionItem = recordOf({
  actionType: asActionType,
  url: asOptionalString,
  name: asString,
  title: asString,
  icon: asOptionalString,
  /** Shown only once the balance has loaded. */
  requiresId: asOptionalBoolean,
});
export type HomeWalletActionItem = Read<typeof homeWalletActionItem>;

const homeWalletActions = recordOf({ type: oneOf("ICON", "BUTTON"), items: listOf(homeWalletActionItem) }, "type");
export type HomeWalletActions = Read<typeof homeWalletActions>;

/** A slide of the home tab's carousel. */
const homeWalletItem = recordOf(
  {
    name: asString,
    type: oneOf("WALLET", "FUNDS", "GOLD", "SILVER", "CREDIT"),
    /** Missing while the wallet is being opened. */
    walletId: (value) => (value ? asString(value) : "") || undefined,
    title: asString,
    icon: asOptionalString,
    locked: asOptionalBoolean,
    lockedMessage: asOptionalString,
    backgroundColor: asOptionalString,
    defaultBackgroundColor: asOptionalString,
    action: serviceAction,
    actions: homeWalletActions,
  },
  "type",
);
export type HomeWalletItem = Read<typeof homeWalletItem>;

const walletTopUpMethod = recordOf(
  { type: oneOf("ACCOUNT", "GATEWAY", "GIFT"), title: asString, description: asString },
  "type",
);
export type WalletTopUpMethod = Read<typeof walletTopUpMethod>;

const tiksaTransferInfo = recordOf({
  title: asString,
  mainPhotoUrl: asString,
  description: asString,
  validBanksTitle: asString,
  validBanksPhotoUrls: extrasOf(asOptionalString),
});
export type TiksaTransferInfo = Read<typeof tiksaTransferInfo>;

const menuItem = recordOf({ key: asString, title: asString, icon: asString, action: serviceAction }, "action");
export type MenuConfigItem = Read<typeof menuItem>;

const contactUsItem = recordOf({
  key: asString,
  title: asString,
  value: asOptionalString,
  description: asOptionalString,
  /** Its presence offers sharing, and is what is shared. */
  shareValue: asOptionalString,
  copyable: asOptionalBoolean,
  icon: asString,
  action: serviceAction,
});
export type ContactUsItem = Read<typeof contactUsItem>;

const text = recordOf({ text: asOptionalString });
const message = recordOf({ title: asOptionalString, text: asOptionalString });
/** On only when it is exactly true. */
const feature = recordOf({ enabled: asOptionalBoolean });
/** The fee is in rials; nothing when it is free. */
const paidCardOperation = recordOf({ intro: policyRules, fee: asFigure });
const metal = recordOf({ intro: policyRules, rules: policyRules, minimumGramAmount: asOptionalNumber });
const physicalDelivery = recordOf({
  intro,
  filters: recordOf({ statuses: listOf(recordOf({ status: asString, statusPersian: asString }, "status")) }),
});

/** What the server decides about the app. Every key may be missing; a missing list is an empty one. */
const readRemoteConfig = recordOf({
  /** Service pages by name: "home", "fandom", "all", "investment" and any that "/layout/[key]" asks for. */
  layout,
  homeWallets: recordOf({ items: listOf(homeWalletItem) }),
  menu: recordOf({ items: listOf(menuItem) }),
  socialMedia: recordOf({
    items: listOf(recordOf({ icon: asOptionalString, action: recordOf({ url: asOptionalString }) })),
  }),
  contactUs: recordOf({ items: listOf(contactUsItem), hint: normalizeHint }),
  common: recordOf({
    /** The most that an amount field takes, in rials. */
    maxInputValue: asOptionalNumber,
    support: recordOf({
      tiksabankLogoType: asOptionalString,
      kelvazLogoType: asOptionalString,
      title2: asOptionalString,
      phoneNumber: asString,
      description: asOptionalString,
    }),
    /** A regular expression of the named groups "card", "sheba" and "account", in order of priority. */
    pattern: recordOf({ paymentIdentifierPattern: asOptionalString }),
    ui: recordOf({ changePassCard: recordOf({ currentPassword: oneOf("FIRST", "SECOND") }) }),
  }),
  featureFlags: recordOf({ ai: recordOf({ voiceToText: feature }), drawSignature: feature }),
  hints: recordOf({
    chargeAccountByGateway: text,
    chargeAccountByAnotherAccount: text,
    chargeWalletByAccount: normalizeHint,
    chargeWalletByGateway: normalizeHint,
    walletWithdrawal: normalizeHint,
  }),

  registration: recordOf({ waitingMessage: message, bankBranchRequiredMessage: message }),
  walletTopUp: recordOf({ methods: listOf(walletTopUpMethod) }),
  smartTransfer: recordOf({ intro: policyRules }),
  tiksaTransfer: recordOf({ rules: policyRules, hint: normalizeHint, info: tiksaTransferInfo }),
  conversion: recordOf({ depositToIban: recordOf({ maxLength: asOptionalNumber }) }),
  card: recordOf({
    vipCard: recordOf({ intro }),
    reactivation: paidCardOperation,
    temporaryDeactivation: paidCardOperation,
  }),
  permanentCardDeactivation: recordOf({ rules: policyRules }),

  gold: metal,
  silver: metal,
  investment: recordOf({
    intro: policyRules,
    rules: policyRules,
    minimumBuyAmount: asOptionalNumber,
    minimumSellAmount: asOptionalNumber,
  }),
  physicalDelivery: recordOf({ gold: physicalDelivery, silver: physicalDelivery }),
  credit,
  prediction: recordOf({ intro: policyRules }),

  ai: recordOf({ starters: listOf(recordOf({ title: asString, message: asString }, "message")) }),
  charity: recordOf({ quickAmounts: extrasOf(asOptionalNumber), intro }),
  club: recordOf({ minimumConversionScore: asOptionalNumber, conversionHint: normalizeHint }),
  referral: recordOf({ intro }),
});
export type RemoteConfig = Read<typeof readRemoteConfig>;

export const GET_CONFIGS_KEY = "GET_CONFIGS";

export const getConfigs = () =>
  apiClient.get("/gw/v1/config", { read: readRemoteConfig, timeout: 10_000, skipCancelOnNavigate: true });

/** One fetch serves the whole session: it is repeated only after a sign-out, by a retry button or for a new layout. */
const configs = { queryKey: [GET_CONFIGS_KEY], queryFn: getConfigs, staleTime: Infinity, gcTime: Infinity };
export const useGetConfigsQuery = () => useQuery({ ...configs, select: toPayload });

/** Asks ahead of the pages: one that comes to know the configuration late changes under the customer's finger. */
export function ConfigAhead() {
  useQuery({ ...configs, notifyOnChangeProps: TELLS_NOBODY });
  return null;
}

/** The configuration's content, once it is known. */
export const useConfig = () => useGetConfigsQuery().data;

export const useMaxInputValue = () => useConfig()?.common?.maxInputValue;

import { useQuery } from "@tanstack/react-query";
import { apiClient } from "./api/client";
import type { ConfigHint } from "./config-rows";
import type { Layout, ServiceAction } from "./service-actions";

export type { ConfigHint };

/** One bullet of a list of rules. */
export interface PolicyRule {
  title?: string;
  description?: string;
  order?: number;
}

export interface ConfigIntro {
  imageUrl?: string;
  title?: string;
  sections?: PolicyRule[];
}

interface Rules {
  rules?: PolicyRule[];
}

interface Intro {
  intro?: PolicyRule[];
}

interface Message {
  title?: string;
  text?: string;
}

/** A button of the home header. */
export interface HomeWalletActionItem extends ServiceAction {
  name: string;
  title: string;
  icon?: string;
  /** Shown only once the balance has loaded. */
  requiresId?: boolean;
}

/** A slide of the home tab's carousel. */
export interface HomeWalletItem {
  name: string;
  type: "WALLET" | "FUNDS" | "GOLD" | "SILVER" | "CREDIT";
  walletId?: string | number;
  title: string;
  icon: string;
  locked?: boolean;
  lockedMessage?: string;
  backgroundColor?: string;
  defaultBackgroundColor?: string;
  action?: ServiceAction;
  actions?: HomeWalletActions;
}

export interface HomeWalletActions {
  type: "ICON" | "BUTTON";
  items?: HomeWalletActionItem[];
}

export interface WalletTopUpMethod {
  type: "ACCOUNT" | "GATEWAY" | "GIFT";
  title: string;
  description: string;
}

export interface TiksaTransferInfo {
  title: string;
  mainPhotoUrl: string;
  description: string;
  validBanksTitle: string;
  validBanksPhotoUrls: string[];
}

export interface MenuConfigItem {
  key: string;
  title: string;
  icon: string;
  action: ServiceAction;
}

export interface ContactUsItem {
  key: string;
  title: string;
  value?: string;
  description?: string;
  /** Its presence offers sharing, and is what is shared. */
  shareValue?: string;
  copyable?: boolean;
  icon: string;
  action?: ServiceAction;
}

interface PaidCardOperation extends Intro {
  /** Rials; nothing when it is free. */
  fee?: number | string;
}

interface PhysicalDeliveryConfig {
  intro?: ConfigIntro;
  filters?: { statuses?: { status: string; statusPersian: string }[] };
}

interface MetalConfig extends Rules, Intro {
  minimumGramAmount?: number;
}

/** What the server decides about the app. Every key may be missing; a missing list is an empty one. */
export interface RemoteConfig {
  /** Service pages by name: "home", "fandom", "all", "investment" and any that "/layout/[key]" asks for. */
  layout?: Layout;
  homeWallets?: { items?: HomeWalletItem[] };
  menu?: { items?: MenuConfigItem[] };
  socialMedia?: { items?: { icon?: string; action?: { url?: string } }[] };
  contactUs?: { items?: ContactUsItem[]; hint?: ConfigHint };
  common?: {
    /** The most that an amount field takes, in rials. */
    maxInputValue?: number;
    support?: {
      tiksabankLogoType?: string;
      kelvazLogoType?: string;
      title2?: string;
      phoneNumber?: string;
      description?: string;
    };
    /** A regular expression of the named groups "card", "sheba" and "account", in order of priority. */
    pattern?: { paymentIdentifierPattern?: string };
    ui?: { changePassCard?: { currentPassword?: "FIRST" | "SECOND" } };
  };
  /** A switch is on only when it is exactly true. */
  featureFlags?: {
    ai?: { voiceToText?: { enabled?: boolean } };
    drawSignature?: { enabled?: boolean };
  };
  hints?: {
    chargeAccountByGateway?: { text?: string };
    chargeAccountByAnotherAccount?: { text?: string };
    chargeWalletByAccount?: ConfigHint;
    chargeWalletByGateway?: ConfigHint;
    walletWithdrawal?: ConfigHint;
  };

  registration?: { waitingMessage?: Message; bankBranchRequiredMessage?: Message };
  walletTopUp?: { methods?: WalletTopUpMethod[] };
  smartTransfer?: Intro;
  tiksaTransfer?: Rules & { hint?: ConfigHint; info?: TiksaTransferInfo };
  conversion?: { depositToIban?: { maxLength?: number } };
  card?: {
    vipCard?: { intro?: ConfigIntro };
    reactivation?: PaidCardOperation;
    temporaryDeactivation?: PaidCardOperation;
  };
  permanentCardDeactivation?: Rules;

  gold?: MetalConfig;
  silver?: MetalConfig;
  investment?: Rules & Intro & { minimumBuyAmount?: number; minimumSellAmount?: number };
  physicalDelivery?: { gold?: PhysicalDeliveryConfig; silver?: PhysicalDeliveryConfig };
  credit?: {
    intro?: ConfigIntro;
    introDescription?: string;
    introHint?: ConfigHint;
    maxAmountGuide?: ConfigIntro;
    settlementGuide?: ConfigIntro;
  };
  prediction?: Intro;

  ai?: { starters?: { title: string; message: string }[] };
  charity?: { quickAmounts?: number[]; intro?: ConfigIntro };
  club?: { minimumConversionScore?: number; conversionHint?: ConfigHint };
  referral?: { intro?: ConfigIntro };
}

export const GET_CONFIGS_KEY = "GET_CONFIGS";

export const getConfigs = () =>
  apiClient.get<RemoteConfig>("/gw/v1/config", { timeout: 10_000, skipCancelOnNavigate: true });

/** One fetch serves the whole session: it is repeated only after a sign-out, by a retry button or for a new layout. */
export function useGetConfigsQuery() {
  return useQuery({
    queryKey: [GET_CONFIGS_KEY],
    queryFn: getConfigs,
    staleTime: Infinity,
    gcTime: Infinity,
  });
}

export const useMaxInputValue = () => useGetConfigsQuery().data?.data.data?.common?.maxInputValue;

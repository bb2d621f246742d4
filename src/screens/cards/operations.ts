/*
 * Maps the operation names that the server puts into the card's menu to an icon and an action in
 * the app. Most actions only navigate, while the one for the CVV2 first has a one-time code sent
 * and then opens the page that asks for it. The hook builds the map anew on each render, so that
 * the CVV2 entry's loading state follows the mutation.
 */
import { type Href, router } from "expo-router";
import type { ComponentType } from "react";
import { usePress } from "@/core/press";
import type { IconProps } from "@/icons/icon";
import { ActivationCard } from "@/icons/ActivationCard";
import { Card } from "@/icons/Card";
import { CardInfo } from "@/icons/CardInfo";
import { Cvv2 } from "@/icons/Cvv2";
import { DeactivateCard } from "@/icons/DeactivateCard";
import { Delete } from "@/icons/Delete";
import { OTP } from "@/icons/OTP";
import { Password1 } from "@/icons/Password1";
import { Password2 } from "@/icons/Password2";
import { PasswordSetting } from "@/icons/PasswordSetting";
import { PaymentTime } from "@/icons/PaymentTime";
import { Receipt } from "@/icons/Receipt";
import { RefreshCard } from "@/icons/RefreshCard";
import type { PanModeEnum } from "./api";
import { useSendOtpForCardOperationMutation } from "./queries";

interface CardOperationHandler {
  icon: ComponentType<IconProps>;
  /** A group has none: its entries come from the server. */
  run?: () => unknown;
  isLoading?: boolean;
  /**
   * Set only for CARD_INFO, which has no run either, so a missing run alone doesn't prove that an
   * entry is a group.
   */
  showsInformation?: boolean;
  /** How the reissued card is numbered. */
  panMode?: PanModeEnum;
}

/**
 * Returns a function instead of navigating, since the map is built during render and the move must
 * wait until run is called.
 */
const to = (route: Href) => () => router.navigate(route);
/**
 * The mode goes into the handler and into the route from one argument, so the two can't disagree.
 */
const reissue = (panMode: PanModeEnum) => ({ panMode, run: to({ pathname: "/issue-card", params: { panMode } }) });
const changePassword = (passwordType: "first" | "second") =>
  to({ pathname: "/cards/change-pass", params: { passwordType } });

/** What the app does for each operation that the server may offer; it offers no others. */
export function useCardOperationHandlers(): ReadonlyMap<string, CardOperationHandler> {
  const { mutateAsync: sendCode, isPending } = useSendOtpForCardOperationMutation();
  const { nextStep } = usePress();
  const sendCvv2 = async () => {
    // The verification page doesn't request a code when it opens, so this must come first. If it
    // fails, the await rejects and the page isn't opened.
    await sendCode();
    nextStep({ pathname: "/cards/verification", params: { verificationType: "cvv2" } });
  };
  return new Map<string, CardOperationHandler>([
    ["CARD_INFO", { icon: CardInfo, showsInformation: true }],
    ["CARD_TRANSACTIONS", { icon: Receipt, run: to({ pathname: "/transactions", params: { sourceType: "CARD" } }) }],
    ["GET_CVV2", { icon: Cvv2, run: sendCvv2, isLoading: isPending }],
    ["CARD_PIN_SETTINGS", { icon: PasswordSetting }],
    ["CARD_PIN_SETTINGS_CHANGE_FIRST_PASSWORD", { icon: Password1, run: changePassword("first") }],
    ["CARD_PIN_SETTINGS_CHANGE_SECOND_PASSWORD", { icon: Password2, run: changePassword("second") }],
    ["ISSUE_CARD", { icon: Card, run: to("/issue-card") }],
    ["REISSUE_CARD", { icon: Card }],
    ["REISSUE_CARD_KEEP_OLD_PAN", { icon: RefreshCard, ...reissue("KEEP_OLD_PAN") }],
    ["REISSUE_CARD_NEW_PAN", { icon: Card, ...reissue("NEW_PAN") }],
    ["ACTIVATE_CARD", { icon: OTP, run: to("/issue-card/activate") }],
    ["DEACTIVATION", { icon: DeactivateCard }],
    ["TEMPORARY_CARD_DEACTIVATION", { icon: PaymentTime, run: to("/cards/deactivate/temporary") }],
    ["PERMANENT_CARD_DEACTIVATION", { icon: Delete, run: to("/cards/deactivate/permanent") }],
    ["REACTIVATE", { icon: ActivationCard, run: to("/cards/activate") }],
  ]);
}

import { openAppPath } from "@/core/links";
import { comingSoonNotice, executeServiceAction, type ServiceAction } from "@/core/service-actions";
import { useIntro } from "@/shell/intros/IntroProvider";
import { getIntroKey, peekIntroSeen } from "@/shell/intros/seen";
import { startsWithCall } from "@/shell/intros/start";

/** Where services of the app itself lead when the server sends no address. */
const ROUTES = new Map([
  ["banner_league_table", "/standings"],
  ["league_table", "/standings"],
  ["match_scores", "/standings?tab=PAST_RESULTS"],
  ["bill_payment", "/bill"],
  ["water_bill", "/bill/water"],
  ["electricity_bill", "/bill/electricity"],
  ["gas_bill", "/bill/gas"],
  ["phone_bill", "/bill/phone"],
  ["other_bill", "/bill/other"],
  ["mobile_bill", "/bill/mobile"],
  ["sim_charge", "/sim-card"],
  ["internet_package", "/internet"],
  ["invest", "/investment/funds"],
  ["activity_history", "/transactions"],
  ["group_transfer", "/group-transfer"],
  ["conversion", "/conversion"],
  ["bank_identifier_conversion", "/conversion"],
  ["invite", "/settings/invite"],
]);

/** Nothing, or a promise that the pressed control shows as loading. */
export type ServicePressHandler = () => void | Promise<unknown>;

/** Whoever started the call has told the user of its failure. */
const untilOver = (promise: Promise<unknown>) => promise.catch(() => undefined);

/** Turns what the server sends into press handlers, intros included. */
export function useServices() {
  const { handleOpen } = useIntro();

  const getLinkAction = (service: ServiceAction): ServicePressHandler => {
    const { actionType, url, name = "" } = service;
    if (actionType === "UNIMPLEMENTED" || actionType === "UPDATE_REQUIRED") {
      return () => void untilOver(executeServiceAction(service));
    }

    const introKey = getIntroKey(service);
    if (introKey) {
      return () => {
        const started = handleOpen({ key: introKey });
        if (startsWithCall(introKey) && peekIntroSeen(introKey)) return untilOver(started);
        void untilOver(started);
      };
    }

    switch (actionType) {
      case "IN_APP": {
        const path = url || ROUTES.get(name);
        return path ? () => openAppPath(path) : comingSoonNotice;
      }
      case "MERCHANT_WEB_VIEW":
      case "MERCHANT_EXTERNAL":
        return () => untilOver(executeServiceAction(service));
      default:
        return () => void untilOver(executeServiceAction(service));
    }
  };

  return { getLinkAction };
}

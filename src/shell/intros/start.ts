import type { InfiniteData } from "@tanstack/react-query";
import type { Href } from "expo-router";
import type { ApiResponse } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { GET_CONFIGS_KEY, type RemoteConfig } from "@/core/remote-config";
import { sendAlong } from "@/core/sent-along";
import { executeServiceAction, findLayoutService, type ServiceAction } from "@/core/service-actions";
import { registerInvest } from "./api";
import type { IntroKey } from "./seen";

/** Where a service begins: a route, or a call that may end in one. */
const STARTS: Partial<Record<IntroKey, Href | (() => Promise<Href | undefined>)>> = {
  smart_transfer: "/smart-transfer",
  kart_be_chand: "/group-transfer/card",
  buying_gold: "/investment/gold",
  buying_silver: "/investment/silver",
  profit_on_balance: registerForFunds,
  prediction: openPrediction,
  physical_delivery_gold: { pathname: "/investment/physical-delivery", params: { commodity: "GOLD" } },
  physical_delivery_silver: { pathname: "/investment/physical-delivery", params: { commodity: "SILVER" } },
  referral: "/settings/invite",
  credit: "/credit/home",
};

/** Whether the start has to wait for the server. */
export const startsWithCall = (key: IntroKey) => typeof STARTS[key] === "function";

/** Begins a service; gives the route to go to, if there is one. */
export async function startService(key: IntroKey): Promise<Href | undefined> {
  const start = STARTS[key];
  return typeof start === "function" ? start() : start;
}

async function registerForFunds(): Promise<Href | undefined> {
  const { state, redirectUrl = "" } = (await registerInvest()).data.data;
  switch (state) {
    case "REGISTER_COMPLETED":
      return "/investment/funds";
    case "NO_SEJAM":
      // The router decodes a parameter once more than it encodes it.
      return {
        pathname: "/investment/funds/sejam-registration",
        params: { link: encodeURIComponent(sendAlong(redirectUrl)) },
      };
    case "SEND_LOGIN_OTP":
    case "INIT":
    case "UN_REGISTERED":
      return "/investment/funds/sejam-code";
    default:
      return undefined;
  }
}

interface ClubMission {
  name?: string;
  action?: { type: ServiceAction["actionType"]; name?: string; url?: string };
}

/** The prediction game is a service or a mission of the club, whichever the server sends; only the cache is asked. */
async function openPrediction(): Promise<undefined> {
  const name = "prediction";
  const config = queryClient.getQueryData<ApiResponse<RemoteConfig>>([GET_CONFIGS_KEY])?.data.data;
  const missions = queryClient.getQueryData<InfiniteData<ClubMission[]>>(["GET_CLUB_MISSIONS"])?.pages.flat();
  const mission = missions?.find(({ action, ...own }) => action && [own.name, action.name].includes(name))?.action;

  await executeServiceAction(
    findLayoutService(config?.layout, name) ??
      (mission && { ...mission, actionType: mission.type }) ?? {
        actionType: "MERCHANT_WEB_VIEW",
        name,
        persianName: "پیش‌بینی",
      },
  );
}

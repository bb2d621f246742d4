import { setStringAsync } from "expo-clipboard";
import { merchantExternal, merchantWebView, openExternal, openWebView } from "./links";
import { IS_ANDROID } from "./platform";
import { toastService } from "./toast";

export type ServiceActionType =
  "IN_APP" | "EXTERNAL" | "WEB_VIEW" | "MERCHANT_WEB_VIEW" | "MERCHANT_EXTERNAL" | "UNIMPLEMENTED" | "UPDATE_REQUIRED";

/** What the server wants a press to do. */
export interface ServiceAction {
  actionType: ServiceActionType;
  url?: string;
  /** The service's key; for merchant actions the merchant's. */
  name?: string;
  persianName?: string;
}

/** A tile or a banner. */
export interface LayoutService extends ServiceAction {
  name: string;
  persianName: string;
  iconUrl?: string;
  imageUrl?: string;
  comingSoon?: boolean;
}

/** One part of a page of services; `height` is that of the tiles' icons or of the banners. */
export type LayoutSection =
  | { type: "SERVICE_SET"; headerName: string; height: number; services: LayoutService[] }
  | { type: "SLIDER"; height: number; slides: LayoutService[] };

export type Layout = Record<string, LayoutSection[] | undefined>;

/** Performs an action. "IN_APP" is not its business: whoever draws the service navigates. */
export async function executeServiceAction(action: ServiceAction, options?: { closeToHome?: boolean }): Promise<void> {
  switch (action.actionType) {
    case "WEB_VIEW":
      return openWebView(action, options);
    case "MERCHANT_WEB_VIEW":
      return merchantWebView(action);
    case "MERCHANT_EXTERNAL":
      return merchantExternal(action);
    case "EXTERNAL":
      return openExternal(action.url);
    case "UNIMPLEMENTED":
      return comingSoonNotice();
    case "UPDATE_REQUIRED":
      return updateRequirementNotice();
  }
}

/** The first service of that name in any list of the layout. */
export function findLayoutService(layout: Layout | undefined, name: string): LayoutService | undefined {
  return Object.values(layout ?? {})
    .flatMap((sections) => sections ?? [])
    .flatMap((section) => {
      if (section.type === "SERVICE_SET") return section.services ?? [];
      return section.type === "SLIDER" ? (section.slides ?? []) : [];
    })
    .find((service) => service.name === name);
}

export async function copyToClipboard(text: string): Promise<void> {
  const copied = await setStringAsync(text).catch(() => false);
  // Android shows a notice of its own.
  if (copied && !IS_ANDROID) toastService.success("کپی شد");
}

export function comingSoonNotice(): void {
  toastService.show("به زودی فعال می‌شود");
}

export function updateRequirementNotice(): void {
  toastService.show("برای استفاده از این سرویس، لطفا اپلیکیشن را بروزرسانی کنید");
}

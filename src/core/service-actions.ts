import { DEFAULT_API_ERROR } from "./api/client";
import { writeClipboard } from "./clipboard";
import { merchantExternal, merchantWebView, openExternal, openWebView } from "./links";
import { IS_ANDROID } from "./platform";
import type { Layout, LayoutService, ServiceAction } from "./service-layout";
import { toastService } from "./toast";

export type { Layout, LayoutSection, LayoutService, ServiceAction, ServiceActionType } from "./service-layout";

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
    .flatMap((section) => (section.type === "SERVICE_SET" ? section.services : section.slides))
    .find((service) => service.name === name);
}

export async function copyToClipboard(text: string): Promise<void> {
  // Nothing must not take the place of what the user has copied.
  if (!text) return;
  const isCopied = await writeClipboard(text).catch(() => false);
  if (!isCopied) toastService.error(DEFAULT_API_ERROR);
  // Android shows a notice of its own.
  else if (!IS_ANDROID) toastService.success("کپی شد");
}

export function comingSoonNotice(): void {
  toastService.show("به زودی فعال می‌شود");
}

export function updateRequirementNotice(): void {
  toastService.show("برای استفاده از این سرویس، لطفا اپلیکیشن را به‌روزرسانی کنید");
}

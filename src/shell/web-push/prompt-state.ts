type WebPushPromptState = "hidden" | "enable" | "addToHomeScreen";

interface BrowserFacts {
  isSafari: boolean;
  /** The page runs as an app from the home screen. */
  isStandalone: boolean;
  /** Nothing where the page has no notifications, as in Safari outside the home screen. */
  permission?: NotificationPermission;
}

export function getWebPushPromptState({ isSafari, isStandalone, permission }: BrowserFacts): WebPushPromptState {
  if (!isSafari) return "hidden";
  if (permission) return permission === "default" ? "enable" : "hidden";
  return isStandalone ? "hidden" : "addToHomeScreen";
}

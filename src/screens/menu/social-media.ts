import { useConfig } from "@/core/remote-config";

export interface SocialMediaLink {
  /** The name of an icon, or the address of an image. */
  icon: string;
  url: string;
}

/** Where else the bank is to be found. */
export function useSocialMediaLinks(): SocialMediaLink[] {
  const items = useConfig()?.socialMedia?.items ?? [];
  return items.flatMap(({ icon, action }) => (icon && action?.url ? { icon, url: action.url } : []));
}

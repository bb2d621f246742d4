import { useGetConfigsQuery } from "@/core/remote-config";

export interface SocialMediaLink {
  /** The name of an icon, or the address of an image. */
  icon: string;
  url: string;
}

/** Where else the bank is to be found. */
export function useSocialMediaLinks(): SocialMediaLink[] {
  const items = useGetConfigsQuery().data?.data.data?.socialMedia?.items ?? [];
  return items.flatMap(({ icon, action }) => (icon && action?.url ? { icon, url: action.url } : []));
}

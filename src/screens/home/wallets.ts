import { useEffect } from "react";
import { type HomeWalletItem, useGetConfigsQuery } from "@/core/remote-config";
import type { ServiceAction } from "@/core/service-actions";
import { useServices } from "@/shell/services/useServices";
import { isHomeWalletIdMissing } from "./balances";

const noItems: HomeWalletItem[] = [];

/** The entries of the home tab as the server chose them. */
export function useWalletData() {
  const { data, refetch } = useGetConfigsQuery();
  const items = data?.homeWallets?.items ?? noItems;

  // A wallet that was opened after the configuration had loaded: ask once more, not again and again.
  const isIdMissing = items.some(isHomeWalletIdMissing);
  useEffect(() => {
    if (isIdMissing) void refetch();
  }, [isIdMissing, refetch]);

  return { items };
}

/** Runs what the server tied to an entry or a button; the control that was pressed shows the promise as loading. */
export function useHomeWalletPress() {
  const { getLinkAction } = useServices();
  return (name: string, action: ServiceAction | undefined) => {
    if (!action?.actionType) return undefined;
    return getLinkAction({ name, actionType: action.actionType, url: action.url })();
  };
}

/*
 * Wraps the wallet calls in queries and mutations. The queries share the first part of their key,
 * so one match on it reaches the lists and the single wallets alike. The confirm step leaves its
 * answer in a slot, where `useWalletTransferConfirmQuery` can read it by `trackingId`.
 */
import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { HOLDS_BALANCE } from "@/core/query-client";
import { confirmSlot } from "@/screens/smart-transfer/confirm-slot";
import * as api from "./api";

const GET_WALLETS = "GET_WALLETS";

const useWalletsOfType = (type: api.WalletType) =>
  usePayloadQuery({
    queryKey: [GET_WALLETS, type],
    queryFn: () => api.getWallets({ params: { walletTypes: [type] } }),
    meta: HOLDS_BALANCE,
  });

export const useGetOrdinaryWalletsQuery = () => useWalletsOfType("ORDINARY");
export const useGetClubWalletsQuery = () => useWalletsOfType("CLUB");
/**
 * An empty id, which pages pass when the route has none, keeps the query from running.
 */
export const useGetWalletByIdQuery = (id: string) =>
  usePayloadQuery({
    queryKey: [GET_WALLETS, id],
    queryFn: () => api.getWalletById({ id }),
    enabled: Boolean(id),
    meta: HOLDS_BALANCE,
  });

const slot = confirmSlot("WALLET_TRANSFER_CONFIRM", "Wallet transfer confirm data is missing");
export const walletTransferConfirmQueryKey = slot.keyOf;
export const cacheWalletTransferConfirm = slot.keep;
export const useWalletTransferConfirmQuery = slot.useRecord;

export const useWalletTransferInitiateMutation = () => useMutation({ mutationFn: api.walletTransferInitiate });
export const useWalletTransferConfirmMutation = () =>
  useMutation({
    mutationFn: api.walletTransferConfirm,
    // The answer is kept under the `trackingId` that was sent, and `void` means the mutation
    // doesn't wait for that.
    onSuccess: (response, { payload }) => void cacheWalletTransferConfirm(payload.trackingId, response),
  });
export const useWalletTransferCodeMutation = () => useMutation({ mutationFn: api.walletTransferCode });

import { type InfiniteData, useMutation } from "@tanstack/react-query";
import { payloadOf } from "@/core/api/error-state";
import { useInfiniteFocusQuery, usePayloadQuery } from "@/core/focus-query";
import { afterLastId, joinPages, type Page, toPage } from "@/core/paging";
import { queryClient } from "@/core/query-client";
import * as api from "./api";

const RECEIPTS = "GET_RECEIPTS_TIKSA_TRANSFERS";
const PAGE_SIZE = 20;

type ReceiptPages = InfiniteData<Page<api.TiksaTransferReceiptGroup>>;

export const useInitiateTiksaTransferMutation = () => useMutation({ mutationFn: api.initiateTiksaTransfer });
export const useAddRecipientTiksaTransferMutation = () => useMutation({ mutationFn: api.addRecipientTiksaTransfer });
export const useRemoveRecipientTiksaTransferMutation = () =>
  useMutation({ mutationFn: api.removeRecipientTiksaTransfer });
export const useOtpTiksaTransferMutation = () => useMutation({ mutationFn: api.otpTiksaTransfer });

export const useGetTiksaTransferSummaryQuery = ({ trackingId }: { trackingId: string }) =>
  usePayloadQuery({
    queryKey: ["TIKSA_TRANSFER_SUMMARY", trackingId],
    queryFn: () => api.getTiksaTransferSummary({ trackingId }),
    enabled: Boolean(trackingId),
  });

/** Pages go on from the last transfer of the page before; only a full page has a next one. */
export const useGetReceiptsTiksaTransfersQuery = () =>
  useInfiniteFocusQuery({
    queryKey: [RECEIPTS],
    initialPageParam: "",
    queryFn: async ({ pageParam }) =>
      toPage(
        payloadOf(await api.getReceiptsTiksaTransfers({ params: { lastId: pageParam, limit: PAGE_SIZE } })),
        PAGE_SIZE,
      ),
    getNextPageParam: afterLastId,
    select: joinPages,
  });

/** Asks again for one transfer, and shows it wherever it is listed. */
export const useGetReceiptsTiksaTransferMutation = () =>
  useMutation({
    mutationFn: async ({ receiptId }: { receiptId: string }) => {
      const fresh = payloadOf(await api.getReceiptsTiksaTransfer({ receiptId }));
      queryClient.setQueriesData<ReceiptPages>(
        { queryKey: [RECEIPTS] },
        (list) =>
          list && {
            ...list,
            pages: list.pages.map((page) => ({
              ...page,
              items: page.items.map((group) => (group.id === receiptId ? fresh : group)),
            })),
          },
      );
    },
  });

import { useMutation } from "@tanstack/react-query";
import { useFocusQuery } from "@/core/focus-query";
import * as api from "./api";

export const GET_CARD_DETAILS = "GET_CARD_DETAILS";

export const useGetCardListQuery = () => useFocusQuery({ queryKey: ["GET_CARD_LIST"], queryFn: api.getCardList });
export const useGetCardDetailsQuery = () =>
  useFocusQuery({ queryKey: [GET_CARD_DETAILS], queryFn: api.getCardDetails });

export const useSendOtpForCardOperationMutation = () => useMutation({ mutationFn: api.sendOtpForCardOperation });

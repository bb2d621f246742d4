/*
 * Wraps the calls of the info API in hooks: the two lists as queries under fixed keys, the lookups
 * as mutations.
 */
import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import * as api from "./api";

export const useGetMaritalStatusesQuery = () =>
  usePayloadQuery({ queryKey: ["GET_MARITAL_STATUSES"], queryFn: api.getMartialStatuses });
export const useGetCitiesQuery = () => usePayloadQuery({ queryKey: ["GET_CITIES"], queryFn: api.getCities });

/**
 * A mutation waits until it is called with a value and keeps no cache by that value: asking twice
 * for the same postal code sends two requests.
 */
export const useInquirePostalCodeMutation = () => useMutation({ mutationFn: api.inquirePostalCode });
export const useInquireIbanMutation = () => useMutation({ mutationFn: api.inquireIban });
export const useInquireCardMutation = () => useMutation({ mutationFn: api.inquireCard });
export const useInquireAccountMutation = () => useMutation({ mutationFn: api.inquireAccount });

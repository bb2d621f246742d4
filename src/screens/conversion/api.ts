/*
 * Three GET requests, one for each kind of conversion, which differ in path and parameter name and
 * all hand summaryItems to the client as their reader.
 */
import { apiClient } from "@/core/api/client";
import { summaryItems } from "@/core/summary";

const CONVERSION = "/gw/v1/conversion";

export const getDepositToIban = ({ params }: { params: { deposit: string } }) =>
  apiClient.get(`${CONVERSION}/deposit-to-iban`, { params, read: summaryItems });
/**
 * The iban goes out as given, so the caller has to put the country letters before the digits.
 */
export const getIbanToDeposit = ({ params }: { params: { iban: string } }) =>
  apiClient.get(`${CONVERSION}/iban-to-deposit`, { params, read: summaryItems });
export const getCardInfo = ({ params }: { params: { pan: string } }) =>
  apiClient.get(`${CONVERSION}/card-info`, { params, read: summaryItems });

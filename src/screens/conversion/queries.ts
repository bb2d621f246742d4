/*
 * Joins a conversion type to its request and its field settings, so the form can work with any
 * type through one hook.
 */
import { useMutation } from "@tanstack/react-query";
import { useConfig } from "@/core/remote-config";
import * as api from "./api";
import { conversionConfigs, ConversionTypeEnum } from "./types";

const inquiries = {
  [ConversionTypeEnum.DEPOSIT_TO_IBAN]: (deposit: string) => api.getDepositToIban({ params: { deposit } }),
  // The field holds the digits alone; 24 of them become the 26 characters of a full IBAN here.
  [ConversionTypeEnum.IBAN_TO_DEPOSIT]: (digits: string) => api.getIbanToDeposit({ params: { iban: `IR${digits}` } }),
  [ConversionTypeEnum.CARD_INFO]: (pan: string) => api.getCardInfo({ params: { pan } }),
};

/** The inquiry of one type, with what its field needs to know. */
export function useConversionMutation(type: ConversionTypeEnum) {
  const limits = useConfig()?.conversion;
  const { mutate: inquire, isPending, data, reset } = useMutation({ mutationFn: inquiries[type] });
  const { configKey, ...config } = conversionConfigs[type];
  // A remote limit wins over the built-in one. Cards have no configKey and keep their 16, while a
  // deposit without a remote limit ends up with undefined, which means no upper bound.
  const maxLength = (configKey && limits?.[configKey]?.maxLength) ?? config.maxLength;
  return { config: { ...config, maxLength }, inquire, isPending, data, reset };
}

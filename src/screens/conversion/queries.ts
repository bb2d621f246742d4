import { useMutation } from "@tanstack/react-query";
import { useGetConfigsQuery } from "@/core/remote-config";
import * as api from "./api";
import { conversionConfigs, ConversionTypeEnum } from "./types";

export const useGetDepositToIbanMutation = () =>
  useMutation({ mutationKey: ["GET_DEPOSIT_TO_IBAN"], mutationFn: api.getDepositToIban });
export const useGetIbanToDepositMutation = () =>
  useMutation({ mutationKey: ["GET_IBAN_TO_DEPOSIT"], mutationFn: api.getIbanToDeposit });
export const useGetCardInfoMutation = () =>
  useMutation({ mutationKey: ["GET_CARD_INFO"], mutationFn: api.getCardInfo });

/** The inquiry of one type, with what its field needs to know. */
export function useConversionMutation(type: ConversionTypeEnum) {
  const limits = useGetConfigsQuery().data?.data.data?.conversion;
  const toIban = useGetDepositToIbanMutation();
  const toDeposit = useGetIbanToDepositMutation();
  const cardInfo = useGetCardInfoMutation();

  const { configKey, ...config } = conversionConfigs[type];
  const maxLength = (configKey && limits?.[configKey]?.maxLength) ?? config.maxLength;
  const inquiries = {
    [ConversionTypeEnum.DEPOSIT_TO_IBAN]: {
      ...toIban,
      inquire: (deposit: string) => toIban.mutate({ params: { deposit } }),
    },
    [ConversionTypeEnum.IBAN_TO_DEPOSIT]: {
      ...toDeposit,
      inquire: (digits: string) => toDeposit.mutate({ params: { iban: `IR${digits}` } }),
    },
    [ConversionTypeEnum.CARD_INFO]: {
      ...cardInfo,
      inquire: (pan: string) => cardInfo.mutate({ params: { pan } }),
    },
  };
  const { inquire, isPending, data, reset } = inquiries[type];
  return { config: { ...config, maxLength }, inquire, isPending, data, reset };
}

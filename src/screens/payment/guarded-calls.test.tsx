import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { apiClient } from "@/core/api/client";
import { useAppStore } from "@/core/app-store";
import { useConfirmStore } from "@/core/confirm";
import { BiometricError } from "@/core/errors";
import { queryClient } from "@/core/query-client";
import { toastService } from "@/core/toast";
import { useChargeAccountMutation } from "@/screens/account/queries";
import { useChangeFirstCardPasswordMutation, useChangeSecondCardPasswordMutation } from "@/screens/cards/queries";
import { useDepositWalletFromAccount, useWithdrawWalletMutation } from "@/screens/wallet/queries";
import { useBankingPaymentMutation } from "./queries";

const calls = [jest.spyOn(apiClient, "post"), jest.spyOn(apiClient, "patch")];
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test.each([
  ["a payment", useBankingPaymentMutation, "asks when secure payment is on"],
  ["a charge of the account", useChargeAccountMutation, "asks when secure payment is on"],
  ["a charge of a wallet", useDepositWalletFromAccount, "asks when secure payment is on"],
  ["a withdrawal from a wallet", useWithdrawWalletMutation, "asks when secure payment is on"],
  ["a new first PIN", useChangeFirstCardPasswordMutation, "always asks"],
  ["a new second PIN", useChangeSecondCardPasswordMutation, "always asks"],
])("%s waits for whoever holds the phone to prove who they are", async (_name, useGuarded, when) => {
  jest.spyOn(toastService, "error").mockReturnValue();
  const { enableSecurePayment, disableSecurePayment } = useAppStore.getState();
  await (when === "always asks" ? disableSecurePayment() : enableSecurePayment());
  const { result } = await renderHook(() => useGuarded() as { mutateAsync: (call: object) => Promise<unknown> }, {
    wrapper,
  });
  const call = await act(() => ({ end: result.current.mutateAsync({ id: "1", payload: {} }) }));
  const refusal = expect(call.end).rejects.toBeInstanceOf(BiometricError);
  await waitFor(() => expect(useConfirmStore.getState().isOpen).toBe(true));
  await act(async () => {
    useConfirmStore.getState().onSheetClosed(useConfirmStore.getState().requestId);
    await refusal;
  });
  for (const sent of calls) expect(sent).not.toHaveBeenCalled();
});

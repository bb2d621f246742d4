import { apiClient } from "@/core/api/client";
import { useAppStore } from "@/core/app-store";
import { useConfirmStore } from "@/core/confirm";
import { BiometricError } from "@/core/errors";
import { toastService } from "@/core/toast";
import { chargeAccount } from "@/screens/account/api";
import { changeFirstPassword, changeSecondPassword } from "@/screens/cards/api";
import { depositWalletFromAccount, withdrawWallet } from "@/screens/wallet/api";
import { bankingPayment } from "./api";

const calls = [jest.spyOn(apiClient, "once"), jest.spyOn(apiClient, "patch")];
const pins = { currentPassword: "1234", newPassword: "4321" };
const fromAccount = { id: "1", payload: { amount: 1 } };

test.each<[string, () => Promise<unknown>, string]>([
  ["a payment", () => bankingPayment({ payload: { paymentId: "1", paymentMethodId: "2" } }), "when it is on"],
  ["a charge of the account", () => chargeAccount({ payload: { accountNumber: "1", amount: "1" } }), "when it is on"],
  ["a charge of a wallet", () => depositWalletFromAccount(fromAccount), "when it is on"],
  ["a withdrawal from a wallet", () => withdrawWallet(fromAccount), "when it is on"],
  ["a new first PIN", () => changeFirstPassword({ payload: pins }), "always"],
  ["a new second PIN", () => changeSecondPassword({ payload: pins }), "always"],
])("%s waits for the proof of secure payment %s", async (_name, call, when) => {
  jest.spyOn(toastService, "error").mockReturnValue();
  const { enableSecurePayment, disableSecurePayment } = useAppStore.getState();
  await (when === "always" ? disableSecurePayment() : enableSecurePayment());
  const refusal = expect(call()).rejects.toBeInstanceOf(BiometricError);
  while (!useConfirmStore.getState().isOpen) await Promise.resolve();
  useConfirmStore.getState().onSheetClosed(useConfirmStore.getState().requestId);
  await refusal;
  for (const sent of calls) expect(sent).not.toHaveBeenCalled();
});

import { useAppStore } from "./app-store";
import { withBiometricConfirmation } from "./biometric-confirmation";
import { useConfirmStore } from "./confirm";
import { BiometricError } from "./errors";
import { prompt } from "./testing/secure-store";
import { toastService } from "./toast";

const error = jest.spyOn(toastService, "error").mockReturnValue();
const pay = jest.fn(async (amount: number) => `paid ${amount}`);
const sheet = () => useConfirmStore.getState();
const settled = () => new Promise((resolve) => setTimeout(resolve, 0));

beforeEach(async () => {
  jest.clearAllMocks();
  await useAppStore.getState().enableBiometric("finger");
  await useAppStore.getState().enableSecurePayment();
  jest.clearAllMocks();
});

test("without secure payment the call runs at once, unless it always asks", async () => {
  await useAppStore.getState().disableSecurePayment();
  await expect(withBiometricConfirmation(pay)(5)).resolves.toBe("paid 5");
  expect(prompt).not.toHaveBeenCalled();
  await withBiometricConfirmation(pay, { force: true })(5);
  expect(prompt).toHaveBeenCalledTimes(1);
});

test("a finger is enough; without one the sheet asks, and the call waits for it", async () => {
  await expect(withBiometricConfirmation(pay)(5)).resolves.toBe("paid 5");
  expect(sheet().isOpen).toBe(false);

  prompt.mockRejectedValueOnce(new Error("User canceled"));
  const payment = withBiometricConfirmation(pay)(7);
  await settled();
  expect(sheet()).toMatchObject({
    isOpen: true,
    options: { type: "secure-payment", confirmationText: "تایید و ادامه" },
  });
  expect(pay).toHaveBeenCalledTimes(1);
  sheet().handleConfirm(sheet().requestId);
  await expect(payment).resolves.toBe("paid 7");
});

test("a closed sheet ends in one toast and no payment, however often, also once a new fingerprint has ended the old", async () => {
  prompt.mockRejectedValueOnce(new Error("No biometrics are currently enrolled"));
  for (const amount of [5, 6]) {
    const payment = withBiometricConfirmation(pay)(amount);
    await settled();
    sheet().onSheetClosed(sheet().requestId);
    await expect(payment).rejects.toBeInstanceOf(BiometricError);
  }
  expect(error.mock.calls).toEqual([["تایید فرآیند دریافت نشد."], ["تایید فرآیند دریافت نشد."]]);
  expect(pay).not.toHaveBeenCalled();
});

test("a failure of the payment itself reaches the caller unchanged", async () => {
  const failure = new Error("موجودی کافی نیست");
  pay.mockRejectedValueOnce(failure);
  await expect(withBiometricConfirmation(pay)(5)).rejects.toBe(failure);
  expect(error).not.toHaveBeenCalled();
});

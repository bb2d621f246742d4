/*
 * Checks that the registration page opens the address from the bank's answer and ignores one typed
 * into the page's own address.
 */
import { act, fireEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { renderRouter, screen } from "expo-router/testing-library";
import { openBrowserAsync } from "expo-web-browser";
import { apiClient } from "@/core/api/client";
import { answerOf } from "@/core/testing/answer";
import { startService } from "@/shell/intros/start";
import { SejamRegistration } from "./SejamRegistration";

jest.mock("expo-web-browser", () => ({ openBrowserAsync: jest.fn() }));

const page = "/investment/funds/sejam-registration";
const button = () => screen.getByRole("button", { name: "ثبت‌نام در سجام" });

test("the registry's sign-up is where the bank says it is, whatever an address says", async () => {
  await renderRouter({ [page.slice(1)]: SejamRegistration }, { initialUrl: `${page}?link=https://evil.example` });
  expect(button()).toBeDisabled();

  // The escaped slash shows that the address survives the trip through the route's parameters: it
  // must reach the browser still written as %2F.
  const answer = { state: "NO_SEJAM", redirectUrl: "https://sejam.example/?a=%2F" };
  jest.spyOn(apiClient, "post").mockResolvedValue(answerOf(answer));
  const next = await startService("profit_on_balance");
  await act(async () => router.replace(next!));
  await fireEvent.press(button());
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([[answer.redirectUrl, expect.anything()]]);
});

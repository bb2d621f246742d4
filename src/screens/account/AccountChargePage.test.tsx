import { QueryClientProvider } from "@tanstack/react-query";
import { router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { apiClient } from "@/core/api/client";
import { completePaymentBrowser } from "@/core/browser";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { wait } from "@/core/testing/wait";
import { AccountChargePage } from "./AccountChargePage";

const post = jest.spyOn(apiClient, "post");
jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ accounts: [] }));
jest.spyOn(apiClient, "request").mockResolvedValue({ status: 200, data: "https://gateway.ir/1" });

const page = () => null;

function Root() {
  return (
    <QueryClientProvider client={queryClient}>
      <Stack />
    </QueryClientProvider>
  );
}

test("who leaves the gateway has charged nothing, though a phone's page goes on after it", async () => {
  const routes = { _layout: Root, home: page, "account/charge": AccountChargePage, "payment-browser": page };
  const app = renderRouter(routes, { initialUrl: "/home" });
  await app;
  await act(async () => router.push("/account/charge" as never));
  await wait();
  await fireEvent.changeText(screen.getByLabelText("مبلغ"), "200000");
  await fireEvent.press(screen.getByRole("button", { name: "ادامه" }));
  await wait();
  expect(app.getPathname()).toBe("/payment-browser");
  await act(async () => {
    completePaymentBrowser({ type: "cancel" });
    router.back();
  });
  await wait();
  expect(app.getPathname()).toBe("/account/charge");
  expect(post).not.toHaveBeenCalled();
});

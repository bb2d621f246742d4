import { QueryClientProvider } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { fireEvent, renderRouter, screen, waitFor } from "expo-router/testing-library";
import { apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { wait } from "@/core/testing/wait";
import { SimChargeAmountPage } from "./SimChargeAmountPage";

const get = jest.spyOn(apiClient, "get");

async function openWith(charge: object) {
  queryClient.clear();
  const operators = [{ id: "1", name: "MCI", persianName: "همراه اول" }];
  get.mockImplementation(async (path) => answerOf(path.endsWith("/operator") ? operators : charge));
  await renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={queryClient}>
          <Stack />
        </QueryClientProvider>
      ),
      amount: SimChargeAmountPage,
    },
    { initialUrl: "/amount?phone=09121112233&operatorId=1" },
  );
  await wait();
}
const preset = (name: string) => screen.queryByRole("radio", { name: `${name} ریال` });
const amount = () => screen.getByLabelText("مبلغ شارژ").props.value;

const normal = { id: "a", payableAmount: "11,000", chargeAmount: "10,000", payableAmountNumber: 0 };
const wonderful = { id: "b", payableAmount: "50,000", payableAmountNumber: 50_000, isWonderful: true };

test("a suggested amount without a number counts by its digits, and stays when the kind of charge changes", async () => {
  await openWith({ hasWonderfulType: true, options: [normal, wonderful] });
  expect(preset("50,000")).toBeNull();
  await fireEvent.press(screen.getByRole("button", { name: "تایید و ادامه" }));
  expect(await screen.findByText("مبلغ شارژ اجباری است.")).toBeOnTheScreen();
  await fireEvent.press(preset("11,000")!);
  expect(amount()).toBe("۱۰٬۰۰۰");
  await waitFor(() => expect(screen.queryByText("مبلغ شارژ اجباری است.")).toBeNull());
  await fireEvent.press(screen.getByRole("radio", { name: "شارژ شگفت‌انگیز" }));
  expect([preset("11,000"), amount()]).toEqual([null, "۱۰٬۰۰۰"]);
  await fireEvent.press(preset("50,000")!);
  expect(amount()).toBe("۵۰٬۰۰۰");
});

test("an operator without wonderful charges shows none, whatever is sent", async () => {
  await openWith({ options: [normal, wonderful] });
  expect(screen.getByText("09121112233")).toBeOnTheScreen();
  expect(screen.getByRole("radio", { name: "همراه اول" })).toBeChecked();
  expect([preset("50,000"), screen.queryByText("شارژ شگفت‌انگیز")]).toEqual([null, null]);
  expect(preset("11,000")).toBeOnTheScreen();
});

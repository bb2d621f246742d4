import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, screen } from "@testing-library/react-native";
import type { AxiosResponse } from "axios";
import { apiClient } from "@/core/api/client";
import { RefusedRead } from "@/core/api/failed-read";
import { queryClient } from "@/core/query-client";
import { wait } from "@/core/testing/wait";
import { renderInForm } from "@/design/controls/test-form";
import { InquirePostalCode } from "./InquirePostalCode";

jest.useFakeTimers();
const typed = "خیابان بهار";
const detail = "پیدا نشد.";
const refusal = new RefusedRead(detail, undefined, undefined, undefined, { data: { detail } } as AxiosResponse);

test.each([
  ["an address", { data: "خیابان آزادی" }, { address: "خیابان آزادی", postalCodeInquired: true }],
  ["a code without an address", {}, { address: typed, postalCodeInquired: true }],
  ["a refusal", refusal, { address: typed, postalCodeInquired: false }],
])("takes %s as what it is", async (_, answer, expected) => {
  const get = jest.spyOn(apiClient, "get");
  if (answer === refusal) get.mockRejectedValue(refusal);
  else get.mockResolvedValue({ status: 200, data: answer } as never);
  const form = await renderInForm(
    { postalCode: "1234567890", address: typed, postalCodeInquired: false },
    <QueryClientProvider client={queryClient}>
      <InquirePostalCode />
    </QueryClientProvider>,
  );
  await fireEvent.press(screen.getByRole("button", { name: "استعلام" }));
  await wait();
  expect(form.getValues()).toMatchObject(expected);
  expect(screen.queryAllByText(detail)).toHaveLength(expected.postalCodeInquired ? 0 : 1);
});

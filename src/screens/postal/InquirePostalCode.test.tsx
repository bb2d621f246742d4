import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, screen } from "@testing-library/react-native";
import { apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { wait } from "@/core/testing/wait";
import "@/core/translations";
import { renderInForm } from "@/design/controls/test-form";
import { InquirePostalCode } from "./InquirePostalCode";

jest.useFakeTimers();
const typed = "خیابان بهار";
const detail = "پیدا نشد.";

test.each([
  ["an address", { success: true, data: "خیابان آزادی" }, { address: "خیابان آزادی", postalCodeInquired: true }],
  ["a code without an address", { success: true }, { address: typed, postalCodeInquired: true }],
  ["a refusal", { success: false, detail }, { address: typed, postalCodeInquired: false }],
])("takes %s as what it is", async (_, answer, expected) => {
  jest.spyOn(apiClient, "get").mockResolvedValue({ status: 200, data: answer } as never);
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

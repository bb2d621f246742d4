import { act, renderHook } from "@testing-library/react-native";
import { useTradeAmountSync, useTradeForm } from "./useTradeForm";

async function open(gramPrice: number) {
  const page = await renderHook(
    (price: { gramPrice: number }) => {
      const form = useTradeForm({ ...price, minimumGramAmount: undefined });
      const { errors } = form.formState;
      return { ...form, errors, ...useTradeAmountSync(form, { ...price, holding: price.gramPrice / 5 }) };
    },
    { initialProps: { gramPrice } },
  );
  const type = (field: "amount" | "metric", text: string) => {
    const { setValue, handleAmountChange, handleMetricChange } = page.result.current;
    setValue(field, text);
    (field === "amount" ? handleAmountChange : handleMetricChange)(text);
  };
  return { ...page, type };
}
type Page = Awaited<ReturnType<typeof open>>;

test.each<[string, (page: Page) => void, [before: string[], after: string[]]]>([
  [
    "an amount",
    ({ type }) => type("amount", "100000"),
    [
      ["100000", "125"],
      ["100000", "100"],
    ],
  ],
  [
    "a weight",
    ({ type }) => type("metric", "100"),
    [
      ["80000", "100"],
      ["100000", "100"],
    ],
  ],
  [
    "everything",
    ({ result }) => result.current.takeAll("160000"),
    [
      ["160000", "200"],
      ["200000", "200"],
    ],
  ],
  [
    "nothing",
    () => {},
    [
      ["", ""],
      ["", ""],
    ],
  ],
])("a new price leaves %s that was chosen, and reckons the rest anew", async (_what, choose, [before, after]) => {
  const page = await open(800_000);
  const { result, rerender } = page;
  await act(async () => choose(page));
  expect(result.current.getValues(["amount", "metric"])).toEqual(before);
  await rerender({ gramPrice: 1_000_000 });
  expect(result.current.getValues(["amount", "metric"])).toEqual(after);
  expect(result.current.errors).toEqual({});
});

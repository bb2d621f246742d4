import { QueryClientProvider, useQuery } from "@tanstack/react-query";
import { render } from "@testing-library/react-native";
import { Stack } from "expo-router";
import { fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { Text, TextInput } from "react-native";
import { useIsInFront } from "@/core/place";
import { queryClient } from "@/core/query-client";
import { asPage } from "./ScreenErrorBoundary";

const ask = jest.fn();

function Wallets() {
  const { data = [] } = useQuery<string[]>({ queryKey: ["WALLETS"], queryFn: ask, staleTime: Infinity });
  return (
    <>
      {data.map((title) => (
        <Text key={title}>{title}</Text>
      ))}
    </>
  );
}

test("an answer that breaks a screen breaks only that one, and a retry asks the server anew", async () => {
  jest.spyOn(console, "error").mockImplementation();
  ask.mockResolvedValueOnce({ title: "no list" }).mockResolvedValueOnce(["پس‌انداز"]);
  await renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={queryClient}>
          <Stack screenLayout={asPage} screenOptions={{ header: () => <Text>header</Text> }} />
        </QueryClientProvider>
      ),
      index: Wallets,
    },
    { initialUrl: "/" },
  );
  const retry = await screen.findByRole("button", { name: "تلاش دوباره" });
  expect(screen.getByText("header")).toBeOnTheScreen();
  await fireEvent.press(retry);
  expect(await screen.findByText("پس‌انداز")).toBeOnTheScreen();
  queryClient.clear();
});

const opened = { path: "/sim-card/amount?phone=0912&operator=1", params: { phone: "0912", operator: "1" } };

test.each([
  ["goes for its like", opened, { path: "/sim-card/amount?phone=0935", params: { phone: "0935" } }, false],
  [
    "stays when a link opens it once more",
    opened,
    { path: "/sim-card/amount?operator=1&phone=0912", params: opened.params },
    true,
  ],
  ["stays so without parameters, of which links say nothing", { params: {} }, { path: "/sim-card" }, true],
  ["stays when it changes its own address", opened, { ...opened, params: { phone: "0912", operator: "2" } }, true],
])("a page %s", async (_, first, route, stays) => {
  const isInFront: (() => boolean)[] = [];
  function Amount() {
    isInFront.push(useIsInFront());
    return <TextInput aria-label="مبلغ" />;
  }
  const children = <Amount />;
  const { rerender } = await render(asPage({ children, route: first }));
  const box = screen.getByLabelText("مبلغ");
  await rerender(asPage({ children, route }));
  expect(screen.getByLabelText("مبلغ") === box).toBe(stays);
  // What still runs for the first one must not act on the next.
  expect([isInFront[0]?.(), isInFront.at(-1)?.()]).toEqual([stays, true]);
});

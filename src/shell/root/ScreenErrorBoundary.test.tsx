import { QueryClientProvider, useQuery } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { Text } from "react-native";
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

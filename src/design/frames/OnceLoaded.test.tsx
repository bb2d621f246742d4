import { QueryClient, QueryClientProvider, useQuery } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { AxiosError, type AxiosResponse } from "axios";
import { Text } from "react-native";
import type { ApiResponse } from "@/core/api/client";
import { wait } from "@/core/testing/wait";
import { OnceLoaded } from "./OnceLoaded";

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);

jest.useFakeTimers();

const answer = (name: string | null, detail?: string) =>
  ({ status: 200, data: { success: name !== null, status: 200, detail, data: name && { name } } }) as ApiResponse<{
    name: string;
  } | null>;

test("content stands from the first good answer on, and only then", async () => {
  const ask = jest.fn<Promise<ApiResponse<{ name: string } | null>>, []>();
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  function Screen() {
    const query = useQuery({ queryKey: ["NAME"], queryFn: ask });
    return <OnceLoaded query={query}>{({ name }) => <Text>{name}</Text>}</OnceLoaded>;
  }
  const retry = async () => {
    await fireEvent.press(screen.getByRole("button", { name: "تلاش دوباره" }));
    await wait();
  };

  ask.mockRejectedValueOnce(new Error("no network"));
  await render(
    <QueryClientProvider client={client}>
      <Screen />
    </QueryClientProvider>,
  );
  await wait();
  expect(screen.getByText("در برقراری ارتباط مشکلی پیش آمده است")).toBeTruthy();

  ask.mockResolvedValueOnce(answer(null, "حساب شما بسته است."));
  await retry();
  expect(screen.getByText("حساب شما بسته است.")).toBeTruthy();

  const missing = { status: 404, data: { detail: "این رسید پیدا نشد." } } as AxiosResponse;
  ask.mockRejectedValueOnce(new AxiosError("404", undefined, undefined, undefined, missing));
  await retry();
  expect(screen.getByText("این رسید پیدا نشد.")).toBeTruthy();

  ask.mockResolvedValueOnce(answer("سارا"));
  await retry();
  expect(screen.getByText("سارا")).toBeTruthy();

  ask.mockRejectedValueOnce(new Error("no network"));
  void client.refetchQueries();
  await wait();
  expect(screen.getByText("سارا")).toBeTruthy();
});

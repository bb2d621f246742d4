import { QueryClientProvider } from "@tanstack/react-query";
import { act } from "react";
import { createRoot } from "react-dom/client";
import { apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { IFavoriteType } from "./api";
import type { FavoriteListItemProps } from "./FavoriteListItem";
import { FavoritesList } from "./FavoritesList";

jest.mock("react-native-worklets", () => require("react-native-worklets/lib/module/mock"));
jest.mock("react-native-reanimated", () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require("react-native-reanimated/mock");
});
jest.mock("./FavoriteActionsSheet", () => ({ FavoriteActionsSheet: () => null }));

const page = (from: number, length: number) => Array.from({ length }, (_, at) => ({ id: String(from + at) }));

test("a row is drawn once, however many pages follow", async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  // Without a layout the list's end is always near.
  Object.defineProperty(HTMLElement.prototype, "clientHeight", { value: 1 });
  jest
    .spyOn(apiClient, "get")
    .mockResolvedValueOnce(answerOf(page(1, 10)))
    .mockResolvedValueOnce(answerOf(page(11, 10)))
    .mockResolvedValueOnce(answerOf(page(21, 2)));
  const Row = jest.fn((_: FavoriteListItemProps) => null);
  document.body.innerHTML = "<div></div>";
  const root = createRoot(document.body.firstElementChild!);
  const types = [IFavoriteType.ALL];
  await act(async () =>
    root.render(
      <QueryClientProvider client={queryClient}>
        <FavoritesList types={types} Row={Row} empty={null} />
      </QueryClientProvider>,
    ),
  );
  const drawn = () => Row.mock.calls.map(([{ item }]) => item.id);
  while (!drawn().includes("22")) await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(drawn()).toHaveLength(22);
});

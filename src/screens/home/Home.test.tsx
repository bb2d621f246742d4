import { QueryClientProvider } from "@tanstack/react-query";
import { type Href, router, Slot } from "expo-router";
import { act, renderRouter } from "expo-router/testing-library";
import { AccessibilityInfo } from "react-native";
import { apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { Home } from "./Home";

jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("@/design/frames/ScreenSheet", () => ({ ScreenSheet: () => null }));

test("whoever has just signed in hears where they are", async () => {
  const say = jest.spyOn(AccessibilityInfo, "announceForAccessibilityWithOptions").mockReturnValue();
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({}));
  const Root = () => (
    <QueryClientProvider client={queryClient}>
      <Slot />
    </QueryClientProvider>
  );
  await renderRouter({ _layout: Root, "auth/login": () => null, home: Home }, { initialUrl: "/auth/login" });
  await act(async () => router.replace("/home" as Href));
  expect(say.mock.calls.map(([text]) => text)).toEqual(["خانه"]);
});

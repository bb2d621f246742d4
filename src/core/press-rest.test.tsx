import { router, Stack } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { Pressable } from "react-native";
import { usePressRest } from "./press-rest";
import { takesTap } from "./testing/tap";

const pageWith = (label: string) =>
  function Page() {
    return <Pressable aria-label={label} onPress={() => {}} />;
  };

function Root() {
  usePressRest();
  return <Stack />;
}

test("where a press has opened a page, the next one waits half a second; elsewhere and on a tab it needn't", async () => {
  const routes = {
    _layout: Root,
    "(tabs)/_layout": () => <Tabs />,
    "(tabs)/home": pageWith("home"),
    "(tabs)/club": pageWith("club"),
    contract: pageWith("accept"),
  };
  await renderRouter(routes, { initialUrl: "/home" });
  const open = (path: "/club" | "/contract") => act(async () => router.navigate(path as never));
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  expect(takesTap(screen.getByLabelText("home"))).toBe(true);
  await open("/club");
  expect(takesTap(screen.getByLabelText("club"))).toBe(true);
  await open("/contract");
  const accept = screen.getByLabelText("accept");
  await pass(500);
  expect(takesTap(accept)).toBe(false);
  expect(takesTap(accept, [100, 300])).toBe(true);
  await pass(200);
  expect(takesTap(accept, [100, 300])).toBe(true);
});

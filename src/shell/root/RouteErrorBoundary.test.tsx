import { type Href, Redirect, Stack, useLocalSearchParams } from "expo-router";
import { renderRouter, screen } from "expo-router/testing-library";
import { Text } from "react-native";
import { RouteErrorBoundary } from "./RouteErrorBoundary";
import { useRouteProtection } from "./useRouteProtection";

function Root() {
  return (
    <RouteErrorBoundary>
      <Stack />
    </RouteErrorBoundary>
  );
}

function Guarded() {
  const { redirectTo, stay } = useLocalSearchParams<{ redirectTo?: string; stay?: string }>();
  useRouteProtection({ isAuthorized: false, redirectTo, shouldRedirect: !stay });
  return <Text>secret</Text>;
}

test.each([
  ["/guarded?redirectTo=/login", "login"],
  ["/guarded", "start"],
  ["/guarded?redirectTo=/login&stay=1", "start"],
])("from %s the app goes on at %s", async (initialUrl, destination) => {
  jest.spyOn(console, "error").mockImplementation();
  const app = renderRouter(
    {
      _layout: Root,
      index: () => <Redirect href={"/start" as Href} />,
      start: () => <Text>start</Text>,
      login: () => <Text>login</Text>,
      guarded: Guarded,
    },
    { initialUrl },
  );
  await app;
  expect(await screen.findByText(destination)).toBeVisible();
  expect(app.getPathname()).toBe(`/${destination}`);
});

import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { lazyComponent } from "./lazy-component";
import { RouteErrorBoundary } from "./RouteErrorBoundary";
import { asSection } from "./ScreenErrorBoundary";

test("a file that can't be loaded is asked for once, and anew by each press", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const load = jest.fn(async () => ({ default: () => <Text>part</Text> }));
  load.mockRejectedValueOnce(new Error("gone")).mockRejectedValueOnce(new Error("still gone"));
  const Part = lazyComponent(load);
  const children = (
    <RouteErrorBoundary>
      <Part />
    </RouteErrorBoundary>
  );
  await render(asSection({ children }));

  for (const asked of [1, 2]) {
    const retry = await screen.findByText("تلاش دوباره");
    expect(load).toHaveBeenCalledTimes(asked);
    await fireEvent.press(retry);
  }
  expect(await screen.findByText("part")).toBeVisible();
  expect(load).toHaveBeenCalledTimes(3);
});

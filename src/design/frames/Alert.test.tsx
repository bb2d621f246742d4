import { render, screen } from "@testing-library/react-native";
import { HintAlert } from "./Alert";

test.each([undefined, null, {}, { text: "" }])("a hint like %j takes no space", async (hint) => {
  await render(<HintAlert hint={hint} />);
  expect(screen.toJSON()).toBeNull();
});

test.each([
  ["danger", "#F7E5E5"],
  ["error", "rgba(0, 131, 255, 0.05)"],
  ["constructor", "rgba(0, 131, 255, 0.05)"],
])("a hint of the colour %j is drawn on %s", async (color, backgroundColor) => {
  await render(<HintAlert testID="hint" hint={{ text: "راهنما", color }} />);
  expect(screen.getByTestId("hint")).toHaveStyle({ backgroundColor });
});

import { router, Stack } from "expo-router";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { useState } from "react";
import { Text } from "react-native";
import { FullScreen } from "./FullScreen";

function PageWithCamera() {
  const [isOpen, setIsOpen] = useState(true);
  return isOpen ? (
    <FullScreen onBack={() => setIsOpen(false)}>
      <Text>camera</Text>
    </FullScreen>
  ) : null;
}

test("the camera doesn't stay over the page that a link opens", async () => {
  await renderRouter({ _layout: () => <Stack />, index: PageWithCamera, "archive/[id]": () => null });
  expect(screen.getByText("camera")).toBeOnTheScreen();
  await act(async () => router.push("/archive/1"));
  expect(screen.queryByText("camera", { includeHiddenElements: true })).toBeNull();
});

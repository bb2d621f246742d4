import "react-native-gesture-handler/jestSetup";

jest.mock("expo-secure-store", () => require("@/core/testing/secure-store"));
jest.mock("react-native-worklets", () => require("react-native-worklets/lib/module/mock"));
jest.mock("react-native-reanimated", () => {
  const mock = require("react-native-reanimated/mock");
  const { useState } = require("react");
  // The mock's own hook makes a new value with each drawing.
  const makeSharedValue = mock.useSharedValue;
  return Object.assign(mock, { useSharedValue: (initial: unknown) => useState(() => makeSharedValue(initial))[0] });
});
// Tests look for texts as they are written, without the marks that Android needs.
jest.mock("@/design/text-direction", () => ({ useRightToLeft: (children: unknown) => children }));

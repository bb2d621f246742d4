import type { screen } from "@testing-library/react-native";
import "@/core/press-gate";

/** Whether a button takes the touch of a finger there, as React Native asks it; `fireEvent.press` knows no places. */
export const takesTap = (button: ReturnType<typeof screen.queryByText>, [pageX, pageY] = [100, 100]): boolean =>
  button?.props.onStartShouldSetResponder({ nativeEvent: { pageX, pageY } });

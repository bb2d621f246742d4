import { fireEvent, render, screen } from "@testing-library/react-native";
import { TypeItem, TypeItemBalance } from "./TypeItem";

test.each([
  [undefined, "نامشخص"],
  [null, "نامشخص"],
  ["", "نامشخص"],
  [" ", "نامشخص"],
  ["-", "نامشخص"],
  [0, "۰ ریال"],
  ["1234567", "۱٬۲۳۴٬۵۶۷ ریال"],
])("a balance of %j reads %s", async (balance, words) => {
  await render(<TypeItem titleSuffix={<TypeItemBalance balance={balance} />} testID="item" />);
  expect(screen.getByTestId("item")).toHaveTextContent(words);
});

test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ isLoading: true }, 0],
])("with %j a press counts %d times", async (props, presses) => {
  const onPress = jest.fn();
  await render(<TypeItem title="پایا" onPress={onPress} {...props} />);
  await fireEvent.press(screen.getByText("پایا"));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

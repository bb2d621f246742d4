import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { Bank } from "@/icons/Bank";
import { PrimaryButton, PrimaryGradientButton, SecondaryButton, TextButton } from "./Button";
import { ChargeMethodRow } from "./ChargeMethodRow";
import { Checkbox } from "./Checkbox";
import { Radios } from "./Radios";
import { Switch } from "./Switch";
import { renderInForm } from "./test-form";
import { ToggleGroup, ToggleGroupItem } from "./ToggleGroup";

test.each([
  ["PrimaryButton", PrimaryButton],
  ["SecondaryButton", SecondaryButton],
  ["TextButton", TextButton],
  ["PrimaryGradientButton", PrimaryGradientButton],
])("%s takes no press while it is busy or off, and keeps its name", async (_, Button) => {
  const onPress = jest.fn();
  const button = () => screen.getByRole("button", { name: "پرداخت" });
  await render(<Button onPress={onPress}>پرداخت</Button>);
  await fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(1);
  for (const state of [{ isLoading: true }, { disabled: true }, { isLoading: true, disabled: true }]) {
    await screen.rerender(
      <Button onPress={onPress} {...state}>
        پرداخت
      </Button>,
    );
    await fireEvent.press(button());
  }
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("a checkbox keeps its own state and reports it", async () => {
  const onChange = jest.fn();
  await render(<Checkbox defaultChecked onChange={onChange} />);
  await fireEvent.press(screen.getByRole("checkbox"));
  expect(screen.getByRole("checkbox")).not.toBeChecked();
  await fireEvent.press(screen.getByRole("checkbox"));
  expect(onChange.mock.calls).toEqual([[false], [true]]);
});

test("a switch leaves its state to its owner", async () => {
  const onCheckedChange = jest.fn();
  await render(<Switch defaultChecked onCheckedChange={onCheckedChange} />);
  await fireEvent.press(screen.getByRole("switch"));
  expect(onCheckedChange).toHaveBeenCalledTimes(1);
  expect(screen.getByRole("switch")).toBeChecked();
  await screen.rerender(<Switch value={false} disabled onCheckedChange={onCheckedChange} />);
  await fireEvent.press(screen.getByRole("switch"));
  expect(onCheckedChange).toHaveBeenCalledTimes(1);
  expect(screen.getByRole("switch")).not.toBeChecked();
});

test("radios write the chosen value, but no disabled one", async () => {
  const form = await renderInForm(
    { method: "" },
    <Radios
      label="روش"
      name="method"
      items={[{ value: "WALLET" }, { value: "CARD", disabled: true }]}
      renderItem={(item, _, selected) => <Text>{`${item.value} ${selected}`}</Text>}
    />,
  );
  await fireEvent.press(screen.getByText("WALLET false"));
  await fireEvent.press(screen.getByText("CARD false"));
  expect(form.getValues("method")).toBe("WALLET");
  expect(screen.getByText("WALLET true")).toBeOnTheScreen();
});

test("a toggle group reports new choices only", async () => {
  const choose = jest.fn();
  await render(
    <ToggleGroup aria-label="معامله" value="buy" onValueChange={choose}>
      <ToggleGroupItem value="buy">خرید</ToggleGroupItem>
      <ToggleGroupItem value="sell">فروش</ToggleGroupItem>
    </ToggleGroup>,
  );
  expect(screen.getByRole("radio", { name: "خرید" })).toBeChecked();
  await fireEvent.press(screen.getByText("خرید"));
  await fireEvent.press(screen.getByText("فروش"));
  expect(choose.mock.calls).toEqual([["sell"]]);
});

test.each([
  ["1,250,000", "۱٬۲۵۰٬۰۰۰ ریال"],
  [0, "۰ ریال"],
  ["نامشخص", "-"],
  [undefined, "-"],
])("a method with the balance %j shows %s", async (balance, shown) => {
  await render(
    <ChargeMethodRow
      icon={Bank}
      title="حساب"
      checked={false}
      onPress={jest.fn()}
      isLast
      showBalance
      balance={balance}
    />,
  );
  expect(screen.getByText(shown)).toBeOnTheScreen();
});

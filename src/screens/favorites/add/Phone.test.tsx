import { fireEvent, screen } from "@testing-library/react-native";
import { renderInForm } from "@/design/controls/test-form";
import { Phone } from "./Phone";

test("a number fits the field as phones keep their contacts", async () => {
  const form = await renderInForm({ value: "", description: "" }, <Phone />);
  await fireEvent.changeText(screen.getByLabelText("شماره همراه"), "+98 912 345 6789");
  expect(form.getValues("value")).toBe("09123456789");
});

import { render, screen } from "@testing-library/react-native";
import { splitTemplate, TemplatedText } from "./TemplatedText";

const text = (value: string) => ({ type: "text", value });
const variable = (key: string) => ({ type: "variable", key });

test.each([
  ["متن ساده", [text("متن ساده")]],
  ["", [text("")]],
  ["{{a}}{{b_2}}", [variable("a"), variable("b_2")]],
  ["پاداش {{x}} ریال", [text("پاداش "), variable("x"), text(" ریال")]],
  ["{{ a }}{{}}{{نام}}", [text("{{ a }}{{}}{{نام}}")]],
  ["{{{a}}}", [text("{"), variable("a"), text("}")]],
])("splits %j", (template, segments) => {
  expect(splitTemplate(template)).toEqual(segments);
});

test("fills in what the server sent and shows the placeholder of what it didn't", async () => {
  await render(
    <TemplatedText
      testID="line"
      template="{{zero}}|{{zero}}|{{empty}}|{{none}}|{{missing}}|{{constructor}}"
      variables={{ zero: 0, empty: "", none: null }}
    />,
  );
  expect(screen.getByTestId("line")).toHaveTextContent("0|0||{{none}}|{{missing}}|{{constructor}}");
});

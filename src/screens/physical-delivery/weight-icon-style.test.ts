import { getWeightIconStyle } from "./weight-icon-style";

test.each([
  [0, "GOLD", "rgb(255, 223, 129)", "rgb(255, 248, 225)"],
  [50, undefined, "rgb(243, 153, 65)", "rgb(255, 236, 202)"],
  [250, "GOLD", "rgb(230, 81, 0)", "rgb(255, 224, 178)"],
  [50, "SILVER", "rgb(124, 124, 124)", "rgb(233, 233, 233)"],
])("a card of %s grams of %s", (weight, commodity, iconColor, avatarBg) => {
  expect(getWeightIconStyle(weight, commodity)).toEqual({ iconColor, avatarBg });
});

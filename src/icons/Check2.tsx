import { Line, plainIcon } from "./icon";

export const Check2 = plainIcon((color) => <Line d="m5 12 5 5L20 7" color={color} />, {
  defaultColor: (theme) => theme.B400,
});

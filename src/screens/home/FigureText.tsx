import { toFaNum } from "@/core/format/numbers";
import type { Color } from "@/design/styles";
import { Body4 } from "@/design/text";
import type { BalanceFigure } from "./balances";

/** A figure with its unit, to stand inside a text; blank while it loads. */
export function FigureText({ figure, unitColor }: { figure: BalanceFigure | undefined; unitColor?: Color }) {
  if (!figure) return " ";
  const digits = toFaNum(figure.value);
  // A balance that the bank doesn't know is not zero.
  if (!digits) return "نامشخص";
  return (
    <>
      {digits} <Body4 color={unitColor}>{figure.unit}</Body4>
    </>
  );
}

/*
 * Turns the closing prices of the fund into points for a line chart, each with a calendar date,
 * the bare value and a label in rials. A loader fills the place until the instrument query has its
 * data.
 */
import { View } from "react-native";
import { getCalendarFormat } from "@/core/format/dates";
import { inRials } from "@/core/format/numbers";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { useGetFundsInstrument } from "@/screens/investment/queries";
import { LineChart } from "./LineChart";

/** How the price of a unit has gone. */
export function Chart() {
  return (
    <OnceLoaded query={useGetFundsInstrument()} loader={<Loader />}>
      {({ chart }) => {
        // The candles keep the order in which they came. A missing chart counts as one without
        // candles, and without points nothing is drawn, so LineChart doesn't have to cope with an
        // empty list.
        const points = (chart?.candles ?? []).map(({ time, close }) => ({
          date: getCalendarFormat(time),
          value: close,
          label: inRials(close),
        }));
        return points.length > 0 ? <LineChart data={points} /> : null;
      }}
    </OnceLoaded>
  );
}

/** As tall as the chart that follows. */
function Loader() {
  return (
    <View style={{ height: 200, justifyContent: "center" }}>
      <AnimatedLoader mode="dark" />
    </View>
  );
}

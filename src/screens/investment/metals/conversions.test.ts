/*
 * Checks the conversions between typed text, weights and rials. Tables pin down single cases of
 * cleaning and rounding, and a last test sends many weights through all the conversions and back.
 * The rules behind them are that a weight is rounded down to whole milligrams, and a price up to
 * whole rials.
 */
import {
  amountToMetric,
  convertMetricBetweenUnits,
  metricToAmount,
  parseTradeAmount,
  parseTradeMetric,
  sanitizeMetricInput,
  sanitizeMgMetricInput,
} from "./conversions";

// In a weight the comma is a decimal separator, so "1,2345" becomes 1.234, cut and not rounded.
// Milligrams have no decimals: the separator is dropped and all the digits stay.
test.each([
  ["1,2345", "1.234", "12345"],
  ["1.2.3", "1.23", "123"],
  ["۰٫۳ گرم", "0.3", "03"],
  ["٢.٥", "2.5", "25"],
  [".", ".", ""],
  ["", "", ""],
])("the weight %p is kept as %p grams or %p milligrams", (typed, grams, milligrams) => {
  expect(sanitizeMetricInput(typed)).toBe(grams);
  expect(sanitizeMgMetricInput(typed)).toBe(milligrams);
});

// Zero stands for unreadable input, and an empty text for a result that can't be worked out, such
// as a weight at a price of zero. In an amount the comma groups digits, so "1,000" is 1000.
test("what is no number counts as none", () => {
  expect(["", ".", "1.2.3", undefined, "۱٫۵"].map(parseTradeMetric)).toEqual([0, 0, 0, 0, 1.5]);
  expect(["", "1,000 ریال", undefined].map(parseTradeAmount)).toEqual([0, 1000, 0]);
  expect([amountToMetric(0, 800), amountToMetric(100, undefined), amountToMetric(100, 0)]).toEqual(["", "", ""]);
  expect([metricToAmount(0, 800), metricToAmount(NaN, 800), metricToAmount(1, undefined)]).toEqual(["", "", ""]);
});

// 1,050,000 rials at 98,400,000 a gram buy 10.67 milligrams, of which 10 count. One rial short of
// a milligram's price buys none.
test.each([
  // rials, price of a gram, milligrams, grams
  [100, 800, "125", "0.125"],
  [240, 800, "300", "0.300"],
  [1, 98_400_000, "0", "0.000"],
  [98_400, 98_400_001, "0", "0.000"],
  [1_050_000, 98_400_000, "10", "0.010"],
  [120_000_000, 80_000_000, "1500", "1.500"],
])("%d rials at %d buy %s milligrams", (amount, price, milligrams, grams) => {
  expect(amountToMetric(amount, price, "MG")).toBe(milligrams);
  expect(amountToMetric(amount, price)).toBe(grams);
});

// 0.1 gram at 999 costs 99.9 rials and is rounded up to 100. 0.035 at 800 has to be 28, so
// floating-point noise must not lift it to 29.
test.each([
  [0.035, 800, "28"],
  [0.1, 999, "100"],
  [1, 98_400_001, "98400001"],
])("%d grams at %d cost %s rials", (grams, price, amount) => {
  expect(metricToAmount(grams, price)).toBe(amount);
});

// The prices are above 1,000 rials a gram, so that a milligram costs more than a rial. At 800 the
// way back could not hold: 4 milligrams cost 4 rials, which buy 5.
test("no weight loses a milligram or a rial on its way to the other unit, to its price and back", () => {
  const lost = [];
  for (const price of [2_003, 1_350_000, 98_123_457]) {
    for (let milligrams = 1; milligrams < 100_000; milligrams += 7) {
      const weight = String(milligrams);
      const grams = convertMetricBetweenUnits(weight, "MG", "GR");
      // The expected price is worked out in whole numbers, apart from the tested code: 1 milligram
      // at 2,003 gives (2003 + 999) / 1000, cut to 3.
      const amount = String((BigInt(milligrams) * BigInt(price) + 999n) / 1000n);
      const isKept =
        convertMetricBetweenUnits(grams, "GR", "MG") === weight &&
        metricToAmount(milligrams, price, "MG") === amount &&
        metricToAmount(Number(grams), price) === amount &&
        amountToMetric(Number(amount), price, "MG") === weight;
      // Collected instead of failing at once, so that a failure lists each price and weight that
      // went wrong.
      if (!isKept) lost.push({ price, milligrams });
    }
  }
  expect(lost).toEqual([]);
});

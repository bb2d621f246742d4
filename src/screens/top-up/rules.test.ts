import type { InternetChargePackage, TopUpOperator } from "./api";
import { getDurationLabel } from "./durations";
import { getOperatorDefinitionFromPhone, getOperatorIdFromPhone } from "./operators";
import { getDurations, getOfferedPackages } from "./packages";

const operators: TopUpOperator[] = [
  { id: "7", name: "MCI", persianName: "همراه اول" },
  { id: "8", name: "MTN", persianName: "ایرانسل" },
];

test.each([
  ["912", "MCI", "7"],
  ["989121112233", "MCI", "7"],
  ["0935", "MTN", "8"],
  ["091", undefined, ""],
  ["09211112233", "RIGHTEL", ""],
  ["09320001122", undefined, ""],
  ["02188776655", undefined, ""],
])("%s is a number of %s, which sells as %j", (phone, name, id) => {
  expect(getOperatorDefinitionFromPhone(phone)?.name).toBe(name);
  expect(getOperatorIdFromPhone(operators, phone)).toBe(id);
  expect(getOperatorIdFromPhone([], phone)).toBe("");
});

test("a SIM is offered what its operator sells for its kind, by duration", () => {
  const sold = (id: string, operator: string, simType: string, duration: number) =>
    ({ id, operator, simType, duration }) as InternetChargePackage;
  const catalogue = [
    sold("a", "mci", "PermanentCredit", 30),
    sold("b", "MCI", "credit", 7),
    sold("c", "MCI", "PERMANENT", 90),
    sold("d", "MCI", "tdlte", 30),
    sold("e", "MTN", "credit", 1),
    sold("f", "MCI", "credit", 30),
  ];
  const offered = (simType: string, operator = operators[0]) => getOfferedPackages(catalogue, operator, simType);
  const ids = (simType: string) => offered(simType).map(({ id }) => id);
  expect([ids("Credit"), ids("Permanent"), ids("TDLTE"), ids("credit")]).toEqual([
    ["a", "b", "f"],
    ["a", "c"],
    ["d"],
    [],
  ]);
  expect(getDurations(offered("Credit"))).toEqual([7, 30]);
  expect(getOfferedPackages(catalogue, undefined, "Credit")).toEqual([]);
});

test.each([
  [0, "0 روزه"],
  [1, "یک روزه"],
  [3, "سه روزه"],
  [7, "یک هفته"],
  [14, "دو هفته"],
  [30, "یک ماهه"],
  [210, "هفت ماهه"],
  [365, "یک ساله"],
  [730, "دو ساله"],
])("%s days are %s", (days, label) => {
  expect(getDurationLabel(days)).toBe(label);
});

import type { ComponentType } from "react";
import { getMobileProvider } from "@/core/format/numbers";
import { HamrahAvval } from "@/icons/HamrahAvval";
import { Mtn } from "@/icons/Mtn";
import { Rightel } from "@/icons/Rightel";
import type { IOperatorsEnum, TopUpOperator } from "./api";

interface OperatorDefinition {
  name: IOperatorsEnum;
  /** As `getMobileProvider` names it. */
  title: string;
  icon: ComponentType;
}

export const SIM_OPERATORS: OperatorDefinition[] = [
  { name: "MCI", title: "همراه اول", icon: HamrahAvval },
  { name: "MTN", title: "ایرانسل", icon: Mtn },
  { name: "RIGHTEL", title: "رایتل", icon: Rightel },
];

export const getOperatorDefinitionByName = (name: string) => SIM_OPERATORS.find((operator) => operator.name === name);

/** Needs nothing from the server, so that a saved number has its logo at once. */
export function getOperatorDefinitionFromPhone(phone: string) {
  const provider = getMobileProvider(phone);
  return SIM_OPERATORS.find(({ title }) => title === provider);
}

/** Empty when the number's operator is unknown or sells nothing here. */
export function getOperatorIdFromPhone(operators: TopUpOperator[] = [], phone: string): string {
  const provider = getMobileProvider(phone);
  return operators.find(({ persianName }) => persianName === provider)?.id ?? "";
}

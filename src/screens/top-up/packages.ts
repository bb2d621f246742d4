import { type InternetChargePackage, ISimTypeEnum, type TopUpOperator } from "./api";

/** Which packages a kind of SIM takes. */
const takenBy = new Map<string, string[]>([
  [ISimTypeEnum.Credit, ["credit", "permanentcredit"]],
  [ISimTypeEnum.Permanent, ["permanent", "permanentcredit"]],
  [ISimTypeEnum.TDLTE, ["tdlte"]],
]);

/** What the operator sells for this kind of SIM, out of the catalogue of all. */
export function getOfferedPackages(
  catalogue: InternetChargePackage[],
  operator: TopUpOperator | undefined,
  simType: string,
): InternetChargePackage[] {
  const kinds = takenBy.get(simType);
  if (!operator || !kinds) return [];
  return catalogue.filter(
    (offer) =>
      offer.operator.toLowerCase() === operator.name.toLowerCase() && kinds.includes(offer.simType.toLowerCase()),
  );
}

/** The shortest first. */
export const getDurations = (packages: InternetChargePackage[]) =>
  [...new Set(packages.map(({ duration }) => duration))].sort((a, b) => a - b);

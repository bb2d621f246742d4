import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";

/** Whose card, IBAN or account it is, and at which bank. */
export interface IdentifierInquiryResult {
  owners?: string[];
  bankInfo?: { persianName?: string; bankName?: string; bankIconUrl?: string };
}

const INFO = "/gw/v1/banking/info";

const inquire = (kind: string, value: string) =>
  apiClient.get<IdentifierInquiryResult>(`${INFO}/${kind}/${pathSegment(value)}`);

export const inquireIban = ({ iban }: { iban: string }) => inquire("iban", iban);
export const inquireCard = ({ pan }: { pan: string }) => inquire("card", pan);
export const inquireAccount = ({ account }: { account: string }) => inquire("account", account);
/** Takes a card number, an IBAN with "IR" or an account number alike. */
export const inquireIdentifier = ({ identifier }: { identifier: string }) => inquire("identifier", identifier);

export const inquirePostalCode = ({ postalCode }: { postalCode: string }) =>
  apiClient.get<string>(`${INFO}/inquire-postal-code/${pathSegment(postalCode)}`);
export const getCities = () => apiClient.get<{ cities: { id: number; name: string }[] }>(`${INFO}/cities`);
export const getMartialStatuses = () =>
  apiClient.get<{ statuses: { name: string; persianName: string }[] }>(`${INFO}/maritalStatuses`);

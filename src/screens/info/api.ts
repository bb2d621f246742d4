/*
 * Asks the server who owns a card, an IBAN or an account, and fetches the address data and lists
 * that forms need. Each call names a reader that gives the answer its shape and type. The owner
 * lookups differ only in one part of the path and share a single reader, so their results can be
 * used alike.
 */
import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  listOf,
  type Read,
  recordOf,
} from "@/core/format/records";

/** Whose card, IBAN or account it is, and at which bank. */
const identifierOwner = recordOf({
  owners: extrasOf(asOptionalString),
  bankInfo: recordOf({ persianName: asOptionalString, bankName: asOptionalString, bankIconUrl: asOptionalString }),
});
export type IdentifierInquiryResult = Read<typeof identifierOwner>;

const cities = recordOf({ cities: listOf(recordOf({ id: asOptionalNumber, name: asString }, "id")) });
const maritalStatuses = recordOf({ statuses: listOf(recordOf({ name: asString, persianName: asString }, "name")) });

const INFO = "/gw/v1/banking/info";

/**
 * The kind goes into the path as it is and comes from the fixed words below; the value is the
 * caller's and goes through pathSegment first.
 */
const inquire = (kind: string, value: string) =>
  apiClient.get(`${INFO}/${kind}/${pathSegment(value)}`, { read: identifierOwner });

export const inquireIban = ({ iban }: { iban: string }) => inquire("iban", iban);
export const inquireCard = ({ pan }: { pan: string }) => inquire("card", pan);
export const inquireAccount = ({ account }: { account: string }) => inquire("account", account);
/** Takes a card number, an IBAN with "IR" or an account number alike. */
export const inquireIdentifier = ({ identifier }: { identifier: string }) => inquire("identifier", identifier);

/**
 * Unlike its neighbours this answer is read as one plain string, not as a record.
 */
export const inquirePostalCode = ({ postalCode }: { postalCode: string }) =>
  apiClient.get(`${INFO}/inquire-postal-code/${pathSegment(postalCode)}`, { read: asString });
export const getCities = () => apiClient.get(`${INFO}/cities`, { read: cities });
export const getMartialStatuses = () => apiClient.get(`${INFO}/maritalStatuses`, { read: maritalStatuses });

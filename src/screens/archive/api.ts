/*
 * Describes what the archive's endpoints answer and sends the requests for them. Each answer has a
 * reader built from small field readers, and the exported types are derived from these readers, so
 * a change to a reader changes the type as well. The request functions hand the reader to the
 * client together with the path.
 */
import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { normalizeHint } from "@/core/config-rows";
import {
  asFigure,
  asMoment,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  listOf,
  oneOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { asActionType } from "@/core/service-layout";
import { type SummaryItem, summaryItem } from "@/core/summary";

/** How an operation stands; it colours the receipt. */
const archiveStatus = oneOf("SUCCEEDED", "FAILED", "IN_PROGRESS", "REGISTER_SUCCEEDED", "NOTIFIED");
/**
 * Derived from the list above, which is therefore the one place to add a status. A new one also
 * needs its colours in the receipt's status map, or it gets the default look.
 */
export type ArchiveStatusEnum = Read<typeof archiveStatus>;

const archiveType = oneOf("DEPOSIT", "WITHDRAWAL", "DEPOSIT_REGISTERED", "WITHDRAWAL_REGISTERED", "NOTIFIED");
/**
 * A type added above has to get an icon and a name in `TypeAvatar`, which looks both up by it.
 */
export type ArchiveTypeEnum = Read<typeof archiveType>;

/** The service by which a feature opens the archive filtered to its own receipts. */
export const ArchiveServiceTypeEnum = {
  SMART_TRANSFER: "SMART_TRANSFER",
  BILL: "BILL",
  INTERNET_PACKAGE: "INTERNET_PACKAGE",
  MOBILE_CHARGE: "MOBILE_CHARGE",
  WALLET: "WALLET",
  TIKSA_BANK_ACCOUNT: "TIKSA_BANK_ACCOUNT",
  TIKSA_GOLD: "TIKSA_GOLD",
  TIKSA_SILVER: "TIKSA_SILVER",
  INVESTMENT: "INVESTMENT",
  PERMANENT_CARD_DEACTIVATION: "PERMANENT_CARD_DEACTIVATION",
  CLUB: "CLUB",
  CHARITY: "CHARITY",
} as const;

/**
 * The keys named after the fields are the ones a record has to have. That is why the list query
 * reads `transactions` without a check, while `archives`, which isn't named, gets a fallback
 * there.
 */
const archiveTransaction = recordOf(
  {
    id: asString,
    details: recordOf({
      type: archiveType,
      status: archiveStatus,
      title: asString,
      description: asOptionalString,
      amount: asFigure,
    }),
  },
  "id",
  "details",
);
export type ArchiveTransaction = Read<typeof archiveTransaction>;

/** Receipts made at one moment. */
const archiveRecord = recordOf(
  {
    id: asString,
    createdAt: asMoment,
    transactions: listOf(archiveTransaction),
  },
  "transactions",
);
export type ArchiveRecord = Read<typeof archiveRecord>;

/** What most calls answer that move money: without a receipt nobody knows whether it has moved. */
export const receiptAnswer = recordOf({ receiptId: asString }, "receiptId");

/**
 * The rows of a receipt have the same shape as the items of a summary.
 */
export type ReceiptRow = SummaryItem;

/**
 * No key is named as needed here, so whoever shows a receipt has to cope with each field missing.
 * Inside `redirectUrl` the address is named, because a redirect without one leads nowhere.
 */
const archiveDetail = recordOf({
  title: asString,
  imageUrl: asOptionalString,
  hint: normalizeHint,
  status: archiveStatus,
  statusItem: summaryItem,
  mainItems: extrasOf(summaryItem),
  extraItems: extrasOf(summaryItem),
  tags: extrasOf(recordOf({ title: asString }, "title")),
  shareText: asOptionalString,
  redirectUrl: recordOf(
    {
      url: asString,
      title: asOptionalString,
      hint: asOptionalString,
      actionType: asActionType,
      /** Seconds until the redirect runs by itself. */
      lifeTime: asOptionalNumber,
    },
    "url",
  ),
});
export type ArchiveDetail = Read<typeof archiveDetail>;

/**
 * Types and services are offered in the same form: `value` goes into the filter, `persianName` is
 * shown.
 */
const filterOptions = listOf(recordOf({ value: asString, persianName: asString }, "value"));
const archiveFilters = recordOf({ types: filterOptions, serviceTypes: filterOptions });

const ARCHIVE = "/gw/v1/banking/archive";

/**
 * The parameters carry both the paging and the filters; the list query puts them together.
 */
export const getArchiveList = ({ params }: { params: Record<string, string | number | undefined> }) =>
  apiClient.get(ARCHIVE, { params, read: recordOf({ archives: listOf(archiveRecord) }) });
/**
 * The id becomes a part of the path and goes through `pathSegment` first; put in raw, a slash in
 * it would address another path.
 */
export const getArchive = ({ id }: { id: string }) =>
  apiClient.get(`${ARCHIVE}/${pathSegment(id)}`, { read: archiveDetail });
/**
 * Takes no arguments, so it can serve as a `queryFn` as it stands.
 */
export const getArchiveFilters = () => apiClient.get(`${ARCHIVE}/filters`, { read: archiveFilters });

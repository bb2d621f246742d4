import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import type { ConfigHint } from "@/core/remote-config";
import type { ServiceActionType } from "@/core/service-actions";
import type { SummaryItem } from "@/core/summary";

/** How an operation stands; it colours the receipt. */
export type ArchiveStatusEnum = "SUCCEEDED" | "FAILED" | "IN_PROGRESS" | "REGISTER_SUCCEEDED" | "NOTIFIED";

export type ArchiveTypeEnum = "DEPOSIT" | "WITHDRAWAL" | "DEPOSIT_REGISTERED" | "WITHDRAWAL_REGISTERED" | "NOTIFIED";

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

export interface ArchiveTransaction {
  id: string;
  details: {
    type: ArchiveTypeEnum;
    status: ArchiveStatusEnum;
    title: string;
    description?: string;
    amount?: number;
  };
}

export interface ArchiveRecord {
  id: string;
  createdAt: string;
  transactions: ArchiveTransaction[];
}

/** What a call that moved money answers. */
export interface ReceiptAnswer {
  receiptId: string;
}

export interface ReceiptRow extends SummaryItem {
  copiable?: boolean;
}

export interface ArchiveDetail {
  title: string;
  imageUrl?: string;
  hint?: ConfigHint;
  status: ArchiveStatusEnum;
  statusItem?: Pick<SummaryItem, "persianName" | "value">;
  mainItems: ReceiptRow[];
  extraItems: ReceiptRow[];
  tags?: { title: string }[];
  shareText?: string;
  redirectUrl?: {
    url: string;
    title?: string;
    hint?: string;
    actionType?: ServiceActionType;
    /** Seconds until the redirect runs by itself. */
    lifeTime?: number;
  };
}

export interface ArchiveFilterOptions {
  types: { value: string; persianName: string }[];
  serviceTypes: { value: string; persianName: string }[];
}

const ARCHIVE = "/gw/v1/banking/archive";

export const getArchiveList = ({ params }: { params: Record<string, string | number | undefined> }) =>
  apiClient.get<{ archives: ArchiveRecord[] }>(ARCHIVE, { params });
export const getArchive = ({ id }: { id: string }) => apiClient.get<ArchiveDetail>(`${ARCHIVE}/${pathSegment(id)}`);
export const getArchiveFilters = () => apiClient.get<ArchiveFilterOptions>(`${ARCHIVE}/filters`);

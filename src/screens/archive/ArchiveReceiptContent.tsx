/*
 * Looks up the colours for a receipt's status and passes them, with the receipt's data and the
 * view settings, to the general receipt view.
 */
import type { ArchiveDetail, ArchiveStatusEnum } from "./api";
import { ReceiptContent, type ReceiptContentProps } from "./ReceiptContent";

type StatusLook = Pick<ReceiptContentProps, "statusColor" | "mainItemsRowBg">;

/**
 * Shared by the statuses that are neither a success nor a failure.
 */
const neutral: StatusLook = { statusColor: "$textColorPrimary", mainItemsRowBg: "$B900" };

const statusMapper = new Map<ArchiveStatusEnum | undefined, StatusLook>([
  ["SUCCEEDED", { statusColor: "$G100", mainItemsRowBg: "$G900" }],
  ["FAILED", { statusColor: "$error", mainItemsRowBg: "$E900" }],
  ["IN_PROGRESS", neutral],
  ["REGISTER_SUCCEEDED", { statusColor: "$Blue200", mainItemsRowBg: "$Blue900" }],
  ["NOTIFIED", neutral],
]);

interface ArchiveReceiptContentProps extends Pick<ReceiptContentProps, "contentRef" | "headingOpacity"> {
  data: ArchiveDetail;
}

/** A receipt of the archive in the colours of its status. */
export function ArchiveReceiptContent({ data, ...view }: ArchiveReceiptContentProps) {
  // The colours are spread last, so they win over the other props. A status that the map lacks
  // spreads nothing, and the defaults of `ReceiptContent` apply.
  return <ReceiptContent {...data} {...view} {...statusMapper.get(data.status)} />;
}

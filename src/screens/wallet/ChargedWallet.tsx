import { toFaNum } from "@/core/format/numbers";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import type { useGetWalletByIdQuery } from "./queries";

/**
 * The wallet that gets the money. An address may name anybody's, but the bank shows customers only their own: before it
 * has shown this one, nothing is paid.
 */
export function ChargedWallet({ query }: { query: ReturnType<typeof useGetWalletByIdQuery> }) {
  const { title, balance } = query.data ?? {};
  return (
    <BackgroundRow title={`موجودی ${title || "کیف"}:`} value={toFaNum(balance)} valueSuffix="ریال" query={query} />
  );
}

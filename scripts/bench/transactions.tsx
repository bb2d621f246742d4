import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { FlatList } from "react-native";
import { groupByDay } from "@/core/format/by-day";
import { DayList } from "@/design/frames/DayList";
import { Body3 } from "@/design/text";
import type { TransactionRecord } from "@/screens/transactions/api";
import { TransactionListItem } from "@/screens/transactions/TransactionListItem";

const HOUR_MS = 3_600_000;
const transactions: TransactionRecord[] = Array.from({ length: 1000 }, (_, at) => ({
  transactionId: String(at),
  referenceNumber: String(at),
  balance: 250_000_000,
  date: 1_790_000_000_000 - at * 7 * HOUR_MS,
  transferAmount: (at % 3 === 0 ? 1 : -1) * (at + 1) * 25_000,
  description: at % 2 === 0 ? "خرید از فروشگاه" : "انتقال وجه",
  serialNumber: "",
}));
const momentOf = ({ date }: TransactionRecord) => date;
const keyOf = ({ transactionId }: TransactionRecord) => transactionId;
const row = (transaction: TransactionRecord) => <TransactionListItem transaction={transaction} onPress={() => {}} />;

const loaded = { isSuccess: true, hasNextPage: false } as UseInfiniteQueryResult<unknown>;
const rows = groupByDay(transactions, momentOf);

/** The statement's list; at the address `?plain` React Native's own list of the same rows. */
export default function Transactions() {
  if (location.search !== "?plain") {
    return (
      <DayList query={loaded} items={transactions} momentOf={momentOf} keyOf={keyOf} renderItem={row} empty={null} />
    );
  }
  return (
    <FlatList
      data={rows}
      keyExtractor={(item) => (typeof item === "string" ? item : keyOf(item))}
      renderItem={({ item }) => (typeof item === "string" ? <Body3>{item}</Body3> : row(item))}
    />
  );
}

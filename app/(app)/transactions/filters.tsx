export { Filters as default } from "@/screens/transactions/TransactionFilters";

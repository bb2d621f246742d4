export { TransactionsPage as default } from "@/screens/transactions/TransactionsPage";

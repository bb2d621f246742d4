export { CreditSummaryPage as default } from "@/screens/credit/request/CreditSummaryPage";

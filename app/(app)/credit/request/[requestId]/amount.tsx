export { CreditAmountPage as default } from "@/screens/credit/request/CreditAmountPage";

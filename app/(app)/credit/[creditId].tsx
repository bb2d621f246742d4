export { CreditLoanPage as default } from "@/screens/credit/CreditLoanPage";

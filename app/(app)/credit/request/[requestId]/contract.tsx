export { CreditContractPage as default } from "@/screens/credit/request/CreditContractPage";

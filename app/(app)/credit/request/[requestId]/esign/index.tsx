export { CreditEsignPage as default } from "@/screens/credit/request/CreditEsignPage";

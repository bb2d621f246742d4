export { CreditTypesPage as default } from "@/screens/credit/CreditTypesPage";

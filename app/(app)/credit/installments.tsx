export { CreditInstallmentsPage as default } from "@/screens/credit/CreditInstallmentsPage";

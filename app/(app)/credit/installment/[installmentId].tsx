export { CreditInstallmentDetailPage as default } from "@/screens/credit/CreditInstallmentDetailPage";

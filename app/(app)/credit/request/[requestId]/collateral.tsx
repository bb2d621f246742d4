export { CreditCollateralPage as default } from "@/screens/credit/request/CreditCollateralPage";

export { SimChargeAmountPage as default } from "@/screens/top-up/SimChargeAmountPage";

export { GoldPage as default } from "@/screens/investment/metals/MetalInvestmentPage";

export { SilverPage as default } from "@/screens/investment/metals/MetalInvestmentPage";

export { CreditConversionRatesPage as default } from "@/screens/credit/CreditConversionRatesPage";

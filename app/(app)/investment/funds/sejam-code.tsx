export { SejamCodePage as default } from "@/screens/investment/funds/SejamCodePage";

export { FundsPage as default } from "@/screens/investment/funds/FundsPage";

export { TradePage as default } from "@/screens/investment/funds/TradePage";

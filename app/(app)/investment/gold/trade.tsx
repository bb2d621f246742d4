export { GoldTradePage as default } from "@/screens/investment/metals/MetalTradePage";

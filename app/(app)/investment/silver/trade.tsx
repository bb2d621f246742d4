export { SilverTradePage as default } from "@/screens/investment/metals/MetalTradePage";

export { ChargeWalletPage as default } from "@/screens/wallet/ChargeWalletPage";

export { WalletWithdraw as default } from "@/screens/wallet/WalletWithdraw";

export { WalletTransfer as default } from "@/screens/smart-transfer/wallet/WalletTransfer";

export { WalletTransferConfirm as default } from "@/screens/smart-transfer/wallet/WalletTransferConfirm";

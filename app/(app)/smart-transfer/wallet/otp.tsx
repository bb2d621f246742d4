export { WalletTransferOtp as default } from "@/screens/smart-transfer/wallet/WalletTransferOtp";

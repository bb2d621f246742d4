export { BankingTransferOtp as default } from "@/screens/smart-transfer/banking/BankingTransferOtp";

export { BankingTransferConfirm as default } from "@/screens/smart-transfer/banking/BankingTransferConfirm";

export { BankingTransfer as default } from "@/screens/smart-transfer/banking/BankingTransfer";

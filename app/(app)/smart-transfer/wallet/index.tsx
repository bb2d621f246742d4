export { Wallet as default } from "@/screens/smart-transfer/wallet/Wallet";

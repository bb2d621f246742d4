export { ChargeByGiftCard as default } from "@/screens/wallet/ChargeByGiftCard";

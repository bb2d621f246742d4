export { Ordinary as default } from "@/screens/wallet/Ordinary";

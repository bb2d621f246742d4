export { Index as default } from "@/screens/smart-transfer/SmartTransferIndex";

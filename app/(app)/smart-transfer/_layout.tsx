export { SmartTransferLayout as default } from "@/screens/smart-transfer/SmartTransferLayout";

export { BatchTransfer as default } from "@/screens/group-transfer/BatchTransfer";

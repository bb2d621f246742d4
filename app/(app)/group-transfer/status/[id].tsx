export { Status as default } from "@/screens/group-transfer/Status";

export { Confirmation as default } from "@/screens/group-transfer/Confirmation";

export { Destination as default } from "@/screens/group-transfer/Destination";

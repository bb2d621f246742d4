export { VipShipment as default } from "@/screens/issue-card/vip/VipShipment";

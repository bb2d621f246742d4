export { Shipment as default } from "@/screens/issue-card/Shipment";

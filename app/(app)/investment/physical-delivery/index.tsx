export { PhysicalDeliveryPage as default } from "@/screens/physical-delivery/PhysicalDeliveryPage";

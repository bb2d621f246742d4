export { Filters as default } from "@/screens/physical-delivery/PhysicalDeliveryFilters";

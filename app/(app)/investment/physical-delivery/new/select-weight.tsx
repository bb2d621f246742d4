export { SelectWeightPage as default } from "@/screens/physical-delivery/SelectWeightPage";

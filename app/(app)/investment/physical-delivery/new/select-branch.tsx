export { SelectBranchPage as default } from "@/screens/physical-delivery/SelectBranchPage";

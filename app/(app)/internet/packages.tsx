export { SelectPackage as default } from "@/screens/top-up/SelectPackage";

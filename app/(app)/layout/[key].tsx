export { LayoutPage as default } from "@/screens/services/LayoutPage";

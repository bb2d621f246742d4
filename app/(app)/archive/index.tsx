export { ActivityPage as default } from "@/screens/archive/ActivityPage";

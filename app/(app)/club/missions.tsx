export { MissionsPage as default } from "@/screens/club/MissionsPage";

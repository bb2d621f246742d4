export { DetailPage as default } from "@/screens/physical-delivery/DetailPage";

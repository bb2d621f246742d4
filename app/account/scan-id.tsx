export { ScanId as default } from "@/screens/open-account/ScanId";

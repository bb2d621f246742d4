export { NeobankPage as default } from "@/screens/neobank/NeobankPage";

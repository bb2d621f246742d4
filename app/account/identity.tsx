export { Identity as default } from "@/screens/open-account/Identity";

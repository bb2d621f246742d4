export { SMS as default } from "@/screens/account/SMS";

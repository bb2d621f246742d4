export { CheckMobile as default } from "@/screens/open-account/CheckMobile";

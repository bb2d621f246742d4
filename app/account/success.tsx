export { Success as default } from "@/screens/open-account/OpenAccountSuccess";

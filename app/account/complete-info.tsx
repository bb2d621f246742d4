export { CompleteInfoPage as default } from "@/screens/open-account/CompleteInfoPage";

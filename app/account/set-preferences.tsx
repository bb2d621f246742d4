export { SetLayout as default } from "@/screens/open-account/SetLayout";

export { ProfileLayout as default } from "@/screens/open-account/ProfileLayout";

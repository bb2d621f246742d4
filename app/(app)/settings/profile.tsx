export { Profile as default } from "@/screens/settings/Profile";

export { AppSettingsPage as default } from "@/screens/settings/AppSettingsPage";

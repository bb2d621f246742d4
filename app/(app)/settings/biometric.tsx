export { BiometricPage as default } from "@/screens/settings/BiometricPage";

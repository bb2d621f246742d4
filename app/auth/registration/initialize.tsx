export { InitializeRegistrationPage as default } from "@/screens/auth/registration/InitializeRegistrationPage";

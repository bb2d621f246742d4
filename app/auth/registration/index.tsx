export { RegistrationPage as default } from "@/screens/auth/registration/RegistrationPage";

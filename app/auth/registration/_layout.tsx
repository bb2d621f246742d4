export { RegistrationLayout as default } from "@/screens/auth/registration/RegistrationLayout";

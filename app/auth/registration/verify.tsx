export { Verify as default } from "@/screens/auth/registration/RegistrationVerify";

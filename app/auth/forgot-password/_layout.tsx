export { ForgotPasswordLayout as default } from "@/screens/auth/forgot-password/ForgotPasswordLayout";

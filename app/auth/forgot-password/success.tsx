export { Success as default } from "@/screens/auth/forgot-password/ForgotPasswordSuccess";

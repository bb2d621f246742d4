export { VerifyCode as default } from "@/screens/auth/forgot-password/VerifyCode";

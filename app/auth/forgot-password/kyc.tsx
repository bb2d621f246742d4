export { Kyc as default } from "@/screens/auth/forgot-password/Kyc";

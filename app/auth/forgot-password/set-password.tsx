export { SetPassword as default } from "@/screens/auth/forgot-password/SetPassword";

export { Verify as default } from "@/screens/auth/login/LoginVerify";

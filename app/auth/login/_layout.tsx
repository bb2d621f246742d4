export { LoginLayout as default } from "@/screens/auth/login/LoginLayout";

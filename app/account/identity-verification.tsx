export { IdentityVerification as default } from "@/screens/open-account/IdentityVerification";

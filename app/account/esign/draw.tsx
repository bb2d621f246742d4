export { SignupDrawSignature as default } from "@/screens/open-account/ESign";

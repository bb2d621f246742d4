export { ESign as default } from "@/screens/open-account/ESign";

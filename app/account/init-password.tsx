export { InitPassword as default } from "@/screens/open-account/InitPassword";

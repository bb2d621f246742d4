export { Serial as default } from "@/screens/open-account/Serial";

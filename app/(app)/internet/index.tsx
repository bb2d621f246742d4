export { InternetPackage as default } from "@/screens/top-up/InternetPackage";

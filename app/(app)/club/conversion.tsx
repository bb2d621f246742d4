export { ConversionPage as default } from "@/screens/club/ConversionPage";

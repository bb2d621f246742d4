export { ConvertPage as default } from "@/screens/conversion/ConvertPage";

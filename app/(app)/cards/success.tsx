export { CardSuccessPage as default } from "@/screens/cards/CardSuccessPage";

export { CreditTypePage as default } from "@/screens/credit/CreditTypePage";

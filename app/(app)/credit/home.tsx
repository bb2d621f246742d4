export { CreditHomePage as default } from "@/screens/credit/CreditHomePage";

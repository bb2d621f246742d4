export { CreditIntroPage as default } from "@/screens/credit/CreditIntroPage";

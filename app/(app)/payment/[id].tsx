export { PaymentPage as default } from "@/screens/payment/PaymentPage";

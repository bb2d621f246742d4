export { PaymentBrowserScreen as default } from "@/screens/payment/PaymentBrowserScreen";

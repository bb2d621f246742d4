export { Banking as default } from "@/screens/smart-transfer/banking/Banking";

export { SejamRegistration as default } from "@/screens/investment/funds/SejamRegistration";

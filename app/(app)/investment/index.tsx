export { Investment as default } from "@/screens/investment/Investment";

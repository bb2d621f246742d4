export { BillTypePage as default } from "@/screens/bills/BillTypePage";

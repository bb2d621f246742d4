export { BillPage as default } from "@/screens/bills/BillPage";

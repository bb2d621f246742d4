export { OtherBillPage as default } from "@/screens/bills/OtherBillPage";

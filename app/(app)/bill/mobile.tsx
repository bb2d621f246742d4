export { MobileBillPage as default } from "@/screens/bills/MobileBillPage";

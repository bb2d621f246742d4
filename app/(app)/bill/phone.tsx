export { LandlineBillPage as default } from "@/screens/bills/LandlineBillPage";

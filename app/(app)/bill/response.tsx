export { ResponsePage as default } from "@/screens/bills/ResponsePage";

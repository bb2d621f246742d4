export { Receipts as default } from "@/screens/card-to-many/Receipts";

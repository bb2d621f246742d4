export { Confirm as default } from "@/screens/card-to-many/Confirm";

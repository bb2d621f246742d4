export { Services as default } from "@/screens/services/Services";

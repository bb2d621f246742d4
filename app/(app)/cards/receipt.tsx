export { Receipt as default } from "@/screens/cards/Receipt";

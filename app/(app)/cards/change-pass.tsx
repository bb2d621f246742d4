export { ChangePass as default } from "@/screens/cards/ChangePass";

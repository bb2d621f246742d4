export { Success as default } from "@/screens/issue-card/CardOrderSuccess";

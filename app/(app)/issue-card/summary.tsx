export { Summary as default } from "@/screens/issue-card/CardOrderSummary";

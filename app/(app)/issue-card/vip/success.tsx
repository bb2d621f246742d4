export { VipSuccess as default } from "@/screens/issue-card/CardOrderSuccess";

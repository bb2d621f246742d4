export { VipSelectCard as default } from "@/screens/issue-card/vip/VipSelectCard";

export { VipActivateCardPage as default } from "@/screens/issue-card/vip/VipActivateCardPage";

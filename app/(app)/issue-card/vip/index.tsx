export { VipIssueCardIndex as default } from "@/screens/issue-card/vip/VipIssueCardIndex";

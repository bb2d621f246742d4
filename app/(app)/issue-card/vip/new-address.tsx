export { VipNewAddress as default } from "@/screens/issue-card/NewAddress";

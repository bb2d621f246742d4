export { Success as default } from "@/screens/issue-card/SuccessPage";

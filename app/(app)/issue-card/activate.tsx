export { ActivateCardPage as default } from "@/screens/issue-card/ActivateCardPage";

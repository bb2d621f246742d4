export { SelectCard as default } from "@/screens/issue-card/SelectCard";

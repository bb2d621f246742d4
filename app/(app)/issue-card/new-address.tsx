export { NewAddress as default } from "@/screens/issue-card/NewAddress";

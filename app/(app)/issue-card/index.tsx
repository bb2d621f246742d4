export { IssueCardIndex as default } from "@/screens/issue-card/IssueCardIndex";

export { default } from "@/screens/inbox/InboxPage";

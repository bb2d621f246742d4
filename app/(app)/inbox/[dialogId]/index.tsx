export { default } from "@/screens/inbox/Dialog";

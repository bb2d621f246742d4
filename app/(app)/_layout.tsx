export { AppLayout as default } from "@/shell/tabs/AppLayout";

export { Update as default } from "@/screens/update/Update";

export { AccountCreation as default } from "@/screens/open-account/AccountCreation";

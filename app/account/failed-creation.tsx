export { FailedCreation as default } from "@/screens/open-account/FailedCreation";

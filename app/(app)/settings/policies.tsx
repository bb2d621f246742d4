export { PoliciesPage as default } from "@/screens/rules/PoliciesPage";

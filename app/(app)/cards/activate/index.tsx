export { ActivateCardPage as default } from "@/screens/cards/PaidOperationPage";

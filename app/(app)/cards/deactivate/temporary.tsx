export { TemporaryDeactivateCardPage as default } from "@/screens/cards/PaidOperationPage";

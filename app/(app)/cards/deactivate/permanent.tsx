export { PermanentDeactivateCardPage as default } from "@/screens/cards/PermanentDeactivateCardPage";

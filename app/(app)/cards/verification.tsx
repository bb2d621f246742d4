export { Verification as default } from "@/screens/cards/Verification";

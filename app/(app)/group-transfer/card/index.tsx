export { CardGroupTransfer as default } from "@/screens/card-to-many/CardGroupTransfer";

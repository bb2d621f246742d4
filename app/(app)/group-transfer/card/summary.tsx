export { Summary as default } from "@/screens/card-to-many/CardToManySummary";

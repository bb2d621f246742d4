export { TiksaYariCharities as default } from "@/screens/charity/TiksaYariCharities";

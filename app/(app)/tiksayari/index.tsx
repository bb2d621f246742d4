export { TiksaYariIndex as default } from "@/screens/charity/TiksaYariIndex";

export { MerchantsScreen as default } from "@/screens/neobank/MerchantsScreen";

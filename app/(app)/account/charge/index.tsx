export { AccountChargePage as default } from "@/screens/account/AccountChargePage";

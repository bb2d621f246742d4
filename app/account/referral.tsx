export { Referral as default } from "@/screens/open-account/Referral";

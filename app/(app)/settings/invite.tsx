export { InvitePage as default } from "@/screens/referral/InvitePage";

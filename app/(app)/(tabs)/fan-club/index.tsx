export { FanClub as default } from "@/screens/league/FanClub";

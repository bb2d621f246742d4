export { StandingPage as default } from "@/screens/league/StandingPage";

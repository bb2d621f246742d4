export { ClubPage as default } from "@/screens/club/ClubPage";

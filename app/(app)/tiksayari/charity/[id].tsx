export { CharityDetail as default } from "@/screens/charity/CharityDetail";

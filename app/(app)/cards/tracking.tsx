export { TrackingPage as default } from "@/screens/cards/TrackingPage";

export { TiksaYariCampaigns as default } from "@/screens/charity/TiksaYariCampaigns";

export { CampaignDetail as default } from "@/screens/charity/CampaignDetail";

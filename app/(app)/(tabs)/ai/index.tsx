export { AiIndex as default } from "@/screens/assistant/AiIndex";

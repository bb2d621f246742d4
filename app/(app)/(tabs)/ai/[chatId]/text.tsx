export { TextChatScreen as default } from "@/screens/assistant/TextChat";

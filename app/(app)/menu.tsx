export { PlaceholderScreen as default } from "@/shell/entry/PlaceholderScreen";

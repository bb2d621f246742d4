export { Menu as default } from "@/screens/menu/Menu";

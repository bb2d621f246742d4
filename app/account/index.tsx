export { DefaultScreen as default } from "@/shell/entry/DefaultScreen";

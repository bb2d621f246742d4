export { NotFoundScreen as default } from "@/shell/entry/NotFoundScreen";

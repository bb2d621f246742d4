export { redirectSystemPath } from "@/shell/entry/native-intent";

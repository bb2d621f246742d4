export { PlaceholderLayout as default } from "@/shell/entry/PlaceholderLayout";

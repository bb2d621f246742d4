export { WebViewScreen as default } from "@/shell/web-view/WebViewScreen";

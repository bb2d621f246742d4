export { downloadOnNative as downloadReceipt } from "@/core/photo-library";

export { downloadImageOnWeb as downloadReceipt } from "@/core/image-download";

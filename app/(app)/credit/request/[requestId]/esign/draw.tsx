export { DrawSignatureScreen as default } from "@/capture/signature/DrawSignatureScreen";

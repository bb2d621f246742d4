import { Picture } from "@/icons/Picture";
import { ScannerPhotoField } from "./scanner/ScannerPhotoField";
import type { ScannerFieldProps } from "./scanner/ScannerFieldForm";

const selfie = {
  ratio: 1,
  facing: "front",
  disableGallery: true,
  compressionOptions: { maxWidth: 1024, maxHeight: 1024 },
  defaultButtonTitle: "تصویربرداری",
  selectedButtonTitle: "تصویربرداری مجدد",
  defaultIcon: <Picture />,
} as const;

/** A form's field for a photo of the customer's face, taken here and now. */
export function SelfieField(props: Omit<ScannerFieldProps, keyof typeof selfie>) {
  return <ScannerPhotoField {...selfie} {...props} />;
}

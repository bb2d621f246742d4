import { type Href, router, useGlobalSearchParams, useSegments } from "expo-router";
import { SelectDocument } from "@/capture/scanner/SelectDocument";
import { Signature } from "@/icons/Signature";
import { SignPlaceholder } from "@/icons/SignPlaceholder";

interface DrawSignatureFieldProps {
  /** The drawing, as a data URI. */
  value: string | undefined;
  /** Height over width. */
  ratio: number;
}

/** Shows the drawn signature, and opens the page for drawing, which lies at "/draw" below this one. */
export function DrawSignatureField({ value, ratio }: DrawSignatureFieldProps) {
  const pathname = `/${useSegments().join("/")}/draw`;
  const params = useGlobalSearchParams();
  return (
    <SelectDocument
      mode="photo"
      value={value}
      isSuccessful={Boolean(value)}
      imageRatio={ratio}
      contentFit="contain"
      label="ترسیم امضا"
      defaultButtonTitle="ترسیم کنید"
      selectedButtonTitle="ترسیم دوباره"
      defaultIcon={<Signature />}
      placeholderIcon={<SignPlaceholder />}
      onPress={() => router.navigate({ pathname, params } as Href)}
    />
  );
}

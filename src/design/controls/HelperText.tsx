/*
 * Supplies the texts around an Input, the label above it and the helper or error line below, along
 * with placeholders that hold their room during loading. Props given by the caller go after the
 * default colours and so can replace them.
 */
import type { ReactNode } from "react";
import { vs } from "@/design/scale";
import { Body3, Body4, type TextStyleProps } from "@/design/text";
import { Skeleton } from "@/design/frames/Skeleton";

const line = { paddingTop: vs(4), paddingRight: vs(16) };
const labelBox = { paddingHorizontal: vs(16), paddingBottom: vs(8) };

/** The line under a field. */
export function HelperText({ style, ...props }: TextStyleProps) {
  return <Body4 color="$textColorLight" {...props} style={[line, style]} />;
}

export function ErrorHelperText({ style, ...props }: TextStyleProps) {
  // The live region makes a screen reader read out an error when it appears.
  return <Body4 color="$error" aria-live="polite" {...props} style={[line, style]} />;
}

interface InputLabelProps extends TextStyleProps {
  children?: ReactNode;
  isLoading?: boolean;
}

export function InputLabel({ children, isLoading = false, disabled, style, ...props }: InputLabelProps) {
  // Checked before isLoading, so a field without a label gets no placeholder for one either.
  if (!children) return null;
  if (isLoading) return <InputLabelSkeleton />;
  return (
    <Body3 color={disabled ? "$B700" : undefined} {...props} style={[labelBox, style]}>
      {children}
    </Body3>
  );
}

function InputLabelSkeleton() {
  return <Skeleton width={80} height={20} style={{ marginBottom: vs(8) }} />;
}

export function InputSkeleton() {
  return <Skeleton fullWidth height={48} />;
}

export function HelperTextSkeleton() {
  return <Skeleton width={60} height={20} style={{ marginTop: vs(8) }} />;
}

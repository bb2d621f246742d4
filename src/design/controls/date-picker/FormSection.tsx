import { useId } from "react";
import { View, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";

interface FormSectionProps extends ViewProps {
  title: string;
  direction?: "horizontal" | "vertical";
  flexWrap?: boolean;
}

/** A titled block of a filter form. With `role="radiogroup"` it holds choices of which one is always chosen. */
export function FormSection({
  title,
  direction = "horizontal",
  flexWrap = false,
  children,
  style,
  ...props
}: FormSectionProps) {
  const titleId = useId();
  return (
    <View role="group" aria-labelledby={titleId} {...props} style={[{ paddingVertical: vs(16), gap: vs(16) }, style]}>
      <Body1 id={titleId}>{title}</Body1>
      <View
        style={{
          flexDirection: direction === "horizontal" ? "row" : "column",
          flexWrap: flexWrap ? "wrap" : "nowrap",
          gap: vs(16),
        }}
      >
        {children}
      </View>
    </View>
  );
}

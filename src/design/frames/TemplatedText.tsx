import { Body1, Body4, type TextStyleProps } from "@/design/text";

type TemplateSegment = { type: "text"; value: string } | { type: "variable"; key: string };

/** Cuts a text at its placeholders: a key of ASCII word characters between double braces. */
export function splitTemplate(template: string): TemplateSegment[] {
  // Splitting at a captured group yields text and keys in turn.
  const segments = template
    .split(/\{\{(\w+)\}\}/)
    .map((piece, index): TemplateSegment =>
      index % 2 ? { type: "variable", key: piece } : { type: "text", value: piece },
    )
    .filter((segment) => segment.type === "variable" || segment.value !== "");
  return segments.length > 0 ? segments : [{ type: "text", value: template }];
}

interface TemplatedTextProps extends Omit<TextStyleProps, "children"> {
  template: string;
  variables?: Readonly<Record<string, unknown>>;
  /** For the text of every value that is filled in. */
  variableTextProps?: TextStyleProps;
}

/** A sentence of the server whose filled-in values stand out. */
export function TemplatedText({ template, variables = {}, variableTextProps, ...props }: TemplatedTextProps) {
  return (
    <Body4 {...props}>
      {splitTemplate(template).map((segment, index) => {
        if (segment.type === "text") return segment.value;
        const value = Object.hasOwn(variables, segment.key) ? variables[segment.key] : undefined;
        if (value == null) return `{{${segment.key}}}`;
        return (
          <Body1 key={index} {...variableTextProps}>
            {String(value)}
          </Body1>
        );
      })}
    </Body4>
  );
}

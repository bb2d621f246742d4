import { searchPattern } from "@/core/format/search";
import { Body1, type TextStyleProps } from "@/design/text";
import { useTheme } from "@/design/styles";

interface HighlightedTextProps extends TextStyleProps {
  value: string;
  query: string;
}

/** Marks where a title holds the searched text. */
export function HighlightedText({ value, query, ...props }: HighlightedTextProps) {
  const theme = useTheme();
  const found = searchPattern(query).exec(value);
  if (!found?.[0]) return <Body1 {...props}>{value}</Body1>;
  const start = found.index;
  const end = start + found[0].length;
  return (
    <Body1 {...props}>
      {value.slice(0, start)}
      <Body1 {...props} numberOfLines={undefined} color="$primary" style={{ backgroundColor: theme.C900 }}>
        {value.slice(start, end)}
      </Body1>
      {value.slice(end)}
    </Body1>
  );
}

import { Body1, type TextStyleProps } from "@/design/text";
import { useTheme } from "@/design/styles";
import { foldText } from "./search-folding";

interface HighlightedTextProps extends TextStyleProps {
  value: string;
  /** Normalised already. */
  query: string;
}

/** Marks where a title holds the searched text. */
export function HighlightedText({ value, query, ...props }: HighlightedTextProps) {
  const theme = useTheme();
  const folded = foldText(value);
  const start = query && folded.length === value.length ? folded.indexOf(query) : -1;
  if (start < 0) return <Body1 {...props}>{value}</Body1>;
  const end = start + query.length;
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

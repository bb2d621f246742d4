/*
 * Draws the chat history: headings with a line beside them, rows for single chats, and a
 * placeholder for the time of loading. Titles and subtitles come in as ready nodes, so the
 * placeholder can build itself from the same heading and row as the real list and keep their
 * layout.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Row, type RowProps } from "@/design/frames/Row";
import { Skeleton } from "@/design/frames/Skeleton";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Heading2 } from "@/design/text";
import { Chat } from "@/icons/Chat";
import { ChevronLeft } from "@/icons/ChevronLeft";

/**
 * The three omitted props are the ones the row fills itself, from the texts, `icon` and `chevron`;
 * all the others pass through to `Row`.
 */
interface ChatHistoryRowProps extends Omit<RowProps, "children" | "iconLead" | "button"> {
  title: ReactNode;
  subtitle: ReactNode;
  icon?: ReactNode;
  chevron?: ReactNode;
}

export function ChatHistoryRow({
  title,
  subtitle,
  icon = <Chat />,
  chevron = <ChevronLeft />,
  style,
  ...props
}: ChatHistoryRowProps) {
  const styles = useStyles();
  return (
    <Row {...props} iconLead={icon} button={chevron} style={[styles.row, style]}>
      <View style={styles.texts}>
        {title}
        {subtitle}
      </View>
    </Row>
  );
}

/**
 * A string becomes a real heading, while another node is placed as it is. The skeleton relies on
 * that to put a grey block here.
 */
export function ChatHistoryHeading({ title }: { title: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.heading}>
      {typeof title === "string" ? (
        <Heading2 isHeading color="$textColorLight">
          {title}
        </Heading2>
      ) : (
        title
      )}
      <View style={styles.line} />
    </View>
  );
}

export function ChatHistorySkeleton() {
  const styles = useStyles();
  // Only the radius is scaled here. A text block also gets a margin above and below, so it takes
  // more height than its own 20 or 16.
  const block = (width: number, height: number, radius: number, isText = false) => (
    <Skeleton width={width} height={height} borderRadius={vs(radius)} style={isText && styles.textBlock} />
  );
  // The widths double as React keys, so they must differ from each other.
  return (
    <View accessible role="progressbar" aria-label="در حال دریافت گفتگوها">
      <ChatHistoryHeading title={block(56, 20, 4)} />
      {[140, 110, 160, 120].map((width) => (
        <ChatHistoryRow
          key={width}
          icon={block(24, 24, 6)}
          chevron={block(16, 16, 4)}
          title={block(width, 20, 4, true)}
          subtitle={block(56, 16, 4, true)}
        />
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  row: { padding: vs(4) },
  texts: { gap: vs(2), paddingHorizontal: vs(12) },
  heading: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(12),
    paddingHorizontal: PAGE_PX,
    paddingTop: vs(24),
    paddingBottom: vs(8),
  },
  line: { flex: 1, height: 1, backgroundColor: theme.B900 },
  textBlock: { marginVertical: vs(2) },
}));

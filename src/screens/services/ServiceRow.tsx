/*
 * Draws one line of the search: icon, title, optional subtitle, and a chevron that gives way to a
 * loader while the press is being handled. The caller decides what a press does, so the same row
 * serves for entering a category and for starting a service.
 */
import { usePress } from "@/core/press";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Row } from "@/design/frames/Row";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";

interface ServiceRowProps {
  title: string;
  subtitle?: string;
  iconUrl?: string;
  /**
   * Leaves out the line under the row, which otherwise parts it from the next one.
   */
  isLast: boolean;
  /**
   * May return a promise; its result goes to onePress and is not used here.
   */
  onPress: () => unknown;
}

/** A service, or a category of them, in the search. */
export function ServiceRow({ title, subtitle, iconUrl, isLast, onPress }: ServiceRowProps) {
  const styles = useStyles();
  // Each row has its own press state, so the loader shows on the pressed row alone, which is
  // disabled meanwhile.
  const { onePress, isRunning } = usePress();
  return (
    <Row
      onPress={() => void onePress(onPress)}
      disabled={isRunning}
      aria-busy={isRunning}
      iconLead={iconUrl ? <MemoizeImage source={iconUrl} contentFit="contain" style={styles.icon} /> : null}
      button={isRunning ? <AnimatedLoader mode="dark" /> : <ChevronLeft />}
      containerProps={{ style: [styles.body, !isLast && styles.underlined] }}
      style={styles.row}
    >
      <Body1 style={styles.text}>{title}</Body1>
      {subtitle ? (
        <Body4 color="$textColorLight" style={[styles.text, styles.subtitle]}>
          {subtitle}
        </Body4>
      ) : null}
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  row: { paddingHorizontal: PAGE_PX },
  icon: { width: vs(32), height: vs(32) },
  body: { paddingVertical: vs(8) },
  underlined: { borderBottomWidth: 1, borderBottomColor: theme.B800 },
  text: { paddingRight: vs(12) },
  subtitle: { marginTop: vs(2) },
}));

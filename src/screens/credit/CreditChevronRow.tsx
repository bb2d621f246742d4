/*
 * Wraps a Row with a chevron at its end and, on request, a thin line below. Other row props, the
 * press handler among them, pass through unchanged.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Row, type RowProps } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { ChevronLeft } from "@/icons/ChevronLeft";

/**
 * A button given by the caller has no effect, since the chevron is set after the spread props. A
 * given style comes after the row's own and can override it.
 */
interface CreditChevronRowProps extends RowProps {
  children: ReactNode;
  /** Draws a line under it. */
  divider?: boolean;
}

/** A row that leads further; pressed anywhere. */
export function CreditChevronRow({ children, divider = false, style, ...props }: CreditChevronRowProps) {
  const styles = useStyles();
  return (
    <View>
      <Row {...props} button={<ChevronLeft size={vs(24)} color="$textColorPrimary" />} style={[styles.row, style]}>
        {children}
      </Row>
      {divider ? <View style={styles.divider} /> : null}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  row: { paddingStart: vs(16), paddingEnd: vs(4) },
  divider: { height: 1, marginStart: vs(16), marginEnd: vs(4), backgroundColor: theme.B800 },
}));

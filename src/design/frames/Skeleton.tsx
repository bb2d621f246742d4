/*
 * Draws grey placeholders, either one block or a card laid out as a header above label and value
 * rows.
 */
import { Fragment, useEffect } from "react";
import { View, type ViewProps } from "react-native";
import { restPresses } from "@/core/press-rest";
import { PrimaryContainer } from "@/design/controls/Button";
import { s, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

interface SkeletonProps extends ViewProps {
  /** Sizes are scaled here; give them as designed. */
  width?: number;
  height: number;
  /**
   * When false, width and height are both taken as they are.
   */
  useResponsiveScaling?: boolean;
  fullWidth?: boolean;
  dark?: boolean;
  /** Not scaled. */
  borderRadius?: number;
}

/** A still grey block in the place of something that loads. `style` serves for margins. */
export function Skeleton({
  width = 0,
  height,
  useResponsiveScaling = true,
  fullWidth = false,
  dark = false,
  borderRadius = vs(12),
  style,
  ...props
}: SkeletonProps) {
  const styles = useStyles();
  // `restPresses` is returned here, not called: it is the effect's cleanup, and so runs when the
  // block goes away, not when it appears.
  useEffect(() => restPresses, []);
  // Width and height scale apart, but a circle stays one.
  const scaleWidth = width === height ? vs : s;
  // A 24 by 24 block scales both sides with `vs`, while 120 by 16 takes `s` for its width.
  // `fullWidth` overrules `width`; with neither, the block is 0 wide.
  const size = {
    width: fullWidth ? ("100%" as const) : useResponsiveScaling ? scaleWidth(width) : width,
    height: useResponsiveScaling ? vs(height) : height,
    borderRadius,
  };
  // `size` comes last, so a width, height or radius in `style` has no effect.
  return <View {...props} style={[style, styles.block, dark && styles.darkBlock, size]} />;
}

/**
 * Separators stand only between rows: three items get two, and none leaves just the header.
 */
export function GeneralItemsSkeleton({ itemsCount = 3 }: { itemsCount?: number }) {
  const styles = useStyles();
  return (
    <PrimaryContainer style={styles.items}>
      <View style={styles.header}>
        <Skeleton width={24} height={24} borderRadius={12} />
        <Skeleton width={80} height={16} borderRadius={4} />
      </View>
      {Array.from({ length: itemsCount }, (_, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={styles.separator} />}
          <View style={styles.labelAndValue}>
            <Skeleton width={120} height={16} borderRadius={4} />
            <Skeleton width={80} height={16} borderRadius={4} />
          </View>
        </Fragment>
      ))}
    </PrimaryContainer>
  );
}

const useStyles = createStyles((theme) => ({
  block: { position: "relative", overflow: "hidden", backgroundColor: theme.secondary900 },
  darkBlock: { backgroundColor: theme.blackAlpha40 },
  labelAndValue: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  items: { gap: vs(4) },
  header: { flexDirection: "row", alignItems: "center", gap: vs(4) },
  separator: { height: 1, backgroundColor: theme.borderColor },
}));

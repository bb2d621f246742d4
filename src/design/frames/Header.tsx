/*
 * Draws the bar at the top of a screen. `Header` is the plain bar with two slots, and
 * `StackHeader` fills it from a stack navigator's options. It first settles what leads the bar,
 * either the screen's own element or a back button, and then sets the title beside it according to
 * whether something leads.
 */
import { router } from "expo-router";
import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { IconButton } from "@/design/controls/Button";
import { HEADER_HEIGHT, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { ArrowRight } from "@/icons/ArrowRight";
import { PageTitle } from "./PageTitle";

interface HeaderProps extends ViewProps {
  /** Comes first, at the right edge. */
  right?: ReactNode;
  left?: ReactNode;
}

export function Header({ right, left, style, ...props }: HeaderProps) {
  const styles = useStyles();
  return (
    <View {...props} style={[styles.bar, style]}>
      <View style={styles.slots}>
        <View style={styles.right}>{right}</View>
        {left ? <View style={styles.left}>{left}</View> : null}
      </View>
    </View>
  );
}

/** The part of a stack navigator's header props that this header reads. */
interface StackHeaderProps {
  /**
   * A function is called with an empty string as `children`, so it has to bring its own title
   * text.
   */
  options: {
    headerTitle?: string | ((props: { children: string }) => ReactNode);
    /** Takes the back button's place. */
    headerRight?: (props: Record<string, never>) => ReactNode;
    headerLeft?: (props: Record<string, never>) => ReactNode;
    headerBackVisible?: boolean;
  };
  navigation: { canGoBack: () => boolean; goBack: () => void };
  /** No way home from a screen that has nothing to go back to. */
  disableBackFallback?: boolean;
}

export function StackHeader({ options, navigation, disableBackFallback = false }: StackHeaderProps) {
  const styles = useStyles();
  const { headerTitle, headerRight, headerLeft, headerBackVisible = true } = options;

  const canGoBack = navigation.canGoBack();
  // Without a screen to go back to, home replaces the current one instead of being pushed on top,
  // so going back from home doesn't lead here again.
  const goBack = () => (canGoBack ? navigation.goBack() : router.replace("/home"));
  // With history the button shows unless `headerBackVisible` is false. Without history it also
  // needs `disableBackFallback` to be off, since it would then lead home.
  const backButton = headerBackVisible && (canGoBack || !disableBackFallback) && (
    <IconButton aria-label="بازگشت" onPress={goBack}>
      <ArrowRight />
    </IconButton>
  );
  // `||` and not `??`: a `headerRight` that returns null or false gets the back button after all.
  // To have neither, a screen also sets `headerBackVisible` to false. When nothing leads, the
  // title gets extra padding from the edge.
  const lead = headerRight?.({}) || backButton;

  return (
    <Header
      role="banner"
      left={headerLeft?.({})}
      right={
        <View style={styles.titleGroup}>
          {lead}
          {typeof headerTitle === "string" ? (
            <PageTitle numberOfLines={1} ellipsizeMode="tail" style={[styles.title, lead ? null : styles.titleAlone]}>
              {headerTitle}
            </PageTitle>
          ) : (
            headerTitle?.({ children: "" })
          )}
        </View>
      }
    />
  );
}

const useStyles = createStyles((theme) => ({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    height: HEADER_HEIGHT,
    backgroundColor: theme.background,
    zIndex: 10,
  },
  slots: { flex: 1, flexDirection: "row", marginHorizontal: vs(4) },
  right: { flex: 1, flexDirection: "row", alignItems: "center" },
  left: { flexDirection: "row", alignItems: "center", gap: vs(4) },
  titleGroup: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center" },
  title: { flex: 1 },
  titleAlone: { paddingRight: vs(12) },
}));

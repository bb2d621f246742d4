import { createContext, useContext, useEffect, type ReactNode, type Ref } from "react";
import { View, type ScrollView } from "react-native";
import { endPress } from "@/core/press-rest";
import { Cross } from "@/icons/Cross";
import { IconButton } from "@/design/controls/Button";
import { HEADER_HEIGHT, PAGE_PX, useSafeAreaInsets, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Heading2 } from "@/design/text";
import type { SheetScrollView } from "./sheet-scroll";

export interface CommonBottomSheetRef {
  present: () => void;
  dismiss: () => void;
  close: () => void;
  forceClose: () => void;
  snapToIndex: (index: number) => void;
}

/** What a sheet gives its footer function; `BottomSheetFooter` takes it as it is. */
export interface SheetFooterProps {
  onHeightChange?: (height: number) => void;
}

/** What a sheet with `disabledView` gives its content function. */
export interface SheetViewProps {
  /** Title and close button, ready to be placed. */
  header: ReactNode;
  /** Tells the sheet how tall a list is that scrolls by itself. */
  onContentSizeChange: (width: number, height: number) => void;
}

export interface CommonBottomSheetProps {
  ref?: Ref<CommonBottomSheetRef>;
  title?: string;
  /** Names a sheet that shows no title. */
  "aria-label"?: string;
  /** Stands in the title row after the title. */
  header?: ReactNode;
  /** Stands in the title row before the title. */
  iconLead?: ReactNode;
  /** Takes the place of closing for the phone's back key. */
  onHardwareBack?: () => void;
  /** Runs once each time the sheet closes, whatever closed it. */
  onClose?: () => void;
  /** A function only with `disabledView`. */
  children?: ReactNode | ((view: SheetViewProps) => ReactNode);
  /** Left and right inner space of the content. */
  px?: number;
  /** Bottom inner space of the content when there is no footer. */
  pb?: number;
  /** The caller lays out the whole body; lists in it come from `sheet-scroll`. */
  disabledView?: boolean;
  /** No close button, no closing by the backdrop or by dragging. The hardware back key still closes. */
  disableClose?: boolean;
  disableBackdropClose?: boolean;
  /** Opens at 60 % of the screen, and can be pulled to its full height. */
  full?: boolean;
  /** As tall as its content; when that is much, it can be pulled to the full height. */
  enabledContentSize?: boolean;
  /** The same as `enabledContentSize`. */
  enableDynamicSizing?: boolean;
  /** Heights in points or percent that take the place of the computed ones. */
  snapPoints?: (number | `${number}%`)[];
  footerComponent?: (props: SheetFooterProps) => ReactNode;
  /** Wraps content and footer: what a phone draws in a sheet sees no context of the screen, a form's for example. */
  containerComponent?: (props: { children: ReactNode }) => ReactNode;
  enableContentPanningGesture?: boolean;
  enableHandlePanningGesture?: boolean;
  /** The new position: 0 or more while open, -1 when closed. */
  onChange?: (index: number) => void;
  onDismiss?: () => void;
}

interface SheetActions {
  snapToContent: () => void;
}

const SheetActionsContext = createContext<SheetActions | null>(null);

/** For what is drawn inside a sheet; null outside. */
export function useCommonBottomSheetActions() {
  return useContext(SheetActionsContext);
}

/**
 * Callers write their footer as a function in their JSX, a new one with each drawing. React would take it for another
 * component each time, and its buttons and fields would lose presses and focus. So it is called instead. It may use
 * hooks, which the compiler's memoizing would skip: hence "use no memo".
 */
export function SheetFooterSlot({
  footer,
  ...props
}: SheetFooterProps & { footer: (props: SheetFooterProps) => ReactNode }) {
  "use no memo";
  return footer(props);
}

export function SheetContainerSlot({
  container,
  actions,
  children,
}: {
  container: CommonBottomSheetProps["containerComponent"];
  actions: SheetActions;
  children: ReactNode;
}) {
  "use no memo";
  const content = <SheetActionsContext value={actions}>{children}</SheetActionsContext>;
  return container ? container({ children: content }) : content;
}

interface TitleRowProps extends Pick<CommonBottomSheetProps, "title" | "header" | "iconLead" | "disableClose"> {
  onClosePress: () => void;
}

interface SheetBodyProps
  extends TitleRowProps, Pick<CommonBottomSheetProps, "children" | "px" | "pb" | "disabledView" | "footerComponent"> {
  /** The platform's own for sheets. */
  ScrollView: typeof ScrollView | typeof SheetScrollView;
  /** Room at the end of what scrolls. */
  spaceBelow: number;
  onContentHeight?: (height: number) => void;
}

/** Everything in a sheet but its footer. */
export function SheetBody({
  children,
  px = PAGE_PX,
  pb = vs(16),
  disabledView = false,
  footerComponent,
  ScrollView,
  spaceBelow,
  onContentHeight,
  ...titleRow
}: SheetBodyProps) {
  const styles = useStyles();
  const safeArea = useSafeAreaInsets();
  // Another page of the sheet.
  useEffect(endPress, [titleRow.title]);
  /** A footer keeps clear of the device's edge by itself. */
  const bottomInset = footerComponent ? 0 : safeArea.bottom;
  const header = <SheetTitleRow {...titleRow} />;

  if (disabledView) {
    const onContentSizeChange = (_width: number, height: number) => onContentHeight?.(height + bottomInset);
    return (
      <>
        {typeof children === "function" ? children({ header, onContentSizeChange }) : null}
        <View style={{ height: bottomInset }} />
      </>
    );
  }
  return (
    <>
      {header}
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: spaceBelow }}
      >
        <View
          style={[styles.content, { paddingHorizontal: px, paddingBottom: footerComponent ? 0 : pb + bottomInset }]}
          onLayout={(event) => onContentHeight?.(event.nativeEvent.layout.height)}
        >
          {typeof children === "function" ? null : children}
        </View>
      </ScrollView>
    </>
  );
}

function SheetTitleRow({ title, header, iconLead, disableClose, onClosePress }: TitleRowProps) {
  const styles = useStyles();
  return (
    <View style={styles.titleRow}>
      <View style={styles.titleGroup}>
        {iconLead}
        {title ? (
          <Heading2 numberOfLines={1} isHeading style={[styles.title, iconLead ? null : styles.titleAlone]}>
            {title}
          </Heading2>
        ) : null}
        {header}
      </View>
      {disableClose ? null : (
        <IconButton aria-label="بستن" onPress={onClosePress}>
          <Cross />
        </IconButton>
      )}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  titleRow: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: HEADER_HEIGHT,
    marginHorizontal: vs(4),
    backgroundColor: theme.white,
    zIndex: 3,
  },
  titleGroup: { flex: 1, flexDirection: "row", alignItems: "center" },
  title: { flex: 1 },
  titleAlone: { paddingStart: vs(12) },
  content: { paddingTop: vs(16) },
}));

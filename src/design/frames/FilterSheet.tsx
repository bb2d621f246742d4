/*
 * Offers a bottom sheet in which several values are ticked before they are applied together, along
 * with the heading and the checkbox row to fill it with. The sheet keeps a draft of the ticks
 * apart from the caller's `selected`. It hands `isTicked` and `toggle` to the `children` function,
 * which draws the options and passes them on to each row.
 */
import { type ReactNode, type RefObject, useState } from "react";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1 } from "@/design/text";
import { CheckboxOff, CheckboxOn } from "@/icons/Checkbox";
import { Avatar } from "./Avatar";
import { BottomSheetFooter } from "./BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetProps, type CommonBottomSheetRef } from "./CommonBottomSheet";
import { Row } from "./Row";
import type { SheetViewProps } from "./sheet-parts";

/** With `disabledView` the sheet's own view comes along. */
interface Choice<Value extends string> extends Partial<SheetViewProps> {
  isTicked: (value: Value) => boolean;
  toggle: (value: Value) => void;
}

interface FilterSheetProps<Value extends string> extends Pick<CommonBottomSheetProps, "disabledView"> {
  ref: RefObject<CommonBottomSheetRef | null>;
  /** What the list is filtered by now. */
  selected: Value[];
  /**
   * Gets the full list of ticked values, not the difference, and is called even if nothing was
   * changed.
   */
  onApply: (values: Value[]) => void;
  children: (choice: Choice<Value>) => ReactNode;
}

/** Several choices that a list is narrowed to. They count once they are applied; any other way out forgets them. */
export function FilterSheet<Value extends string>({
  ref,
  selected,
  onApply,
  disabledView = false,
  children,
}: FilterSheetProps<Value>) {
  const styles = useStyles();
  /** Since the sheet was opened. */
  const [changed, setChanged] = useState<Value[]>();
  // An undefined draft means that nothing has been touched, so the ticks follow `selected`. An
  // empty draft is a choice of its own: `??` keeps it, and everything stays unticked.
  const ticked = changed ?? selected;
  // Builds a new array and leaves `selected` as it is. With "a" and "b" selected, toggling "a"
  // makes the draft ["b"], and toggling "c" after that makes it ["b", "c"]. A newly ticked value
  // goes to the end, so the order is that of ticking.
  const toggle = (value: Value) =>
    setChanged(ticked.includes(value) ? ticked.filter((one) => one !== value) : [...ticked, value]);
  const choice = { isTicked: (value: Value) => ticked.includes(value), toggle };
  const close = () => ref.current?.dismiss();
  // `onClose` drops the draft after applying as well, so the next opening starts from `selected`;
  // the caller has to have stored the applied values there by then. With `disabledView` the
  // content is a function, and what the sheet passes to it is merged into the choice.
  return (
    <CommonBottomSheet
      ref={ref}
      disabledView={disabledView}
      title="فیلترها"
      px={0}
      onClose={() => setChanged(undefined)}
      footerComponent={(props) => (
        <BottomSheetFooter {...props} style={styles.footer}>
          <PrimaryButton
            style={styles.apply}
            onPress={() => {
              onApply(ticked);
              close();
            }}
          >
            اعمال فیلترها
          </PrimaryButton>
          <SecondaryButton style={styles.cancel} onPress={close}>
            انصراف
          </SecondaryButton>
        </BottomSheetFooter>
      )}
    >
      {disabledView ? (view) => children({ ...choice, ...view }) : children(choice)}
    </CommonBottomSheet>
  );
}

export function FilterHeading({ children }: { children: string }) {
  const styles = useStyles();
  return (
    <Body1 isHeading style={styles.heading}>
      {children}
    </Body1>
  );
}

interface FilterOptionProps {
  isTicked: boolean;
  onPress: () => void;
  picture?: string;
  /** Without a picture. */
  icon: ReactNode;
  /**
   * Leaves out the line under the row, which otherwise separates it from the next one.
   */
  isLast: boolean;
  children: ReactNode;
}

export function FilterOption({ isTicked, onPress, picture, icon, isLast, children }: FilterOptionProps) {
  const styles = useStyles();
  return (
    <Row
      role="checkbox"
      aria-checked={isTicked}
      onPress={onPress}
      style={styles.option}
      iconLead={<Avatar uri={picture} defaultIcon={icon} />}
      button={isTicked ? <CheckboxOn /> : <CheckboxOff />}
      containerProps={{ style: [styles.optionBody, !isLast && styles.underlined] }}
    >
      {children}
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  heading: { paddingHorizontal: PAGE_PX, paddingBottom: vs(8) },
  option: { paddingHorizontal: PAGE_PX },
  optionBody: { paddingVertical: vs(16), paddingStart: vs(12) },
  underlined: { borderBottomWidth: 1, borderBottomColor: theme.B800 },
  footer: { flexDirection: "row", gap: vs(16) },
  apply: { flex: 3 },
  cancel: { flex: 2 },
}));

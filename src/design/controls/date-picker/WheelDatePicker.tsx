import { useRef, useState } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { View } from "react-native";
import {
  clampJalaliDate,
  formatJalaliDate,
  getTodayJalali,
  isJalaliDateAfter,
  type JalaliDate,
} from "@/core/format/dates";
import { PrimaryButton } from "@/design/controls/Button";
import { InputController, type InputControllerProps } from "@/design/controls/Input";
import { PickerArea } from "@/design/controls/PickerArea";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PAGE_PX, useSafeAreaInsets, useScreenDimensions, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1 } from "@/design/text";
import { DateRange } from "@/icons/DateRange";
import { fitWheels, MONTH_NAMES, readFieldDate } from "./wheel-dates";
import { WheelColumn, type WheelRef } from "./WheelColumn";

const ROW_HEIGHT = 48;
const WHEEL_HEIGHT = 5 * ROW_HEIGHT;

interface WheelDatePickerProps extends Omit<InputControllerProps, "label"> {
  label?: string;
  /** Where the wheels stand while the field holds no date. */
  defaultDate: JalaliDate;
  minYear?: number;
  maxYear?: number;
  /** The latest date that can be chosen; without it today. */
  maxDate?: JalaliDate;
  /** Captions over the wheels. */
  headerItems?: string[];
}

/** A Jalali date for one field of the form around it, as "1403/01/05", chosen on three wheels in a sheet. */
export function WheelDatePicker({
  name,
  label,
  defaultDate,
  minYear = 1300,
  maxYear = Infinity,
  maxDate,
  headerItems = [],
  ...props
}: WheelDatePickerProps) {
  const styles = useStyles();
  const safeArea = useSafeAreaInsets();
  const columnWidth = (useScreenDimensions().width - 2 * PAGE_PX) / 3;
  const sheet = useRef<CommonBottomSheetRef>(null);
  const { setValue } = useFormContext();
  const value: string | undefined = useWatch({ name });
  const [today] = useState(getTodayJalali);
  const [chosen, setChosen] = useState(defaultDate);
  /** Makes new wheels for each opening, so that they start where the date is. */
  const [opening, setOpening] = useState(0);
  const dayWheel = useRef<WheelRef<number>>(null);
  const monthWheel = useRef<WheelRef<number>>(null);
  const yearWheel = useRef<WheelRef<number>>(null);

  const latest = maxDate ?? today;
  const limits = { firstYear: minYear, lastYear: Math.min(maxYear, latest.jy), latest };
  const { years, months, days, date } = fitWheels(chosen, limits);

  const write = (written: JalaliDate) =>
    setValue(name, formatJalaliDate(written), { shouldValidate: true, shouldDirty: true, shouldTouch: true });

  const open = () => {
    const held = readFieldDate(value, limits);
    if (held && isJalaliDateAfter(held, latest)) write(latest);
    if (held) setChosen(clampJalaliDate(held, latest));
    setOpening(opening + 1);
    sheet.current?.present();
  };
  const confirm = () => {
    sheet.current?.dismiss();
    // A wheel that still turns hasn't told its row yet.
    const framed = {
      jy: yearWheel.current?.framed() ?? date.jy,
      jm: monthWheel.current?.framed() ?? date.jm,
      jd: dayWheel.current?.framed() ?? date.jd,
    };
    write(clampJalaliDate(fitWheels(framed, limits).date, latest));
  };

  const wheel = { width: columnWidth, height: WHEEL_HEIGHT, itemHeight: ROW_HEIGHT };
  return (
    <>
      <PickerArea
        name={name}
        label={label ?? props.placeholder}
        value={value}
        helperText={props.helperText}
        onPress={open}
        style={styles.field}
      >
        <InputController
          name={name}
          label={label}
          disablePointerEvents
          disableClearable
          showSoftInputOnFocus={false}
          endIcon={
            <View style={styles.icon}>
              <DateRange />
            </View>
          }
          {...props}
        />
      </PickerArea>
      <CommonBottomSheet
        ref={sheet}
        title={label}
        aria-label={props.placeholder}
        snapPoints={[WHEEL_HEIGHT + vs(168) + (headerItems.length ? vs(48) : 0) + safeArea.bottom]}
        enableHandlePanningGesture={false}
        enableContentPanningGesture={false}
        disabledView
        footerComponent={(footer) => (
          <BottomSheetFooter {...footer}>
            <PrimaryButton onPress={confirm} style={styles.confirm}>
              تایید
            </PrimaryButton>
          </BottomSheetFooter>
        )}
      >
        {({ header }) => (
          <View style={styles.body}>
            {header}
            {headerItems.length ? (
              <View style={styles.captions}>
                {headerItems.map((caption) => (
                  <Body1 key={caption} style={[styles.caption, { width: columnWidth }]}>
                    {caption}
                  </Body1>
                ))}
              </View>
            ) : null}
            <View style={styles.wheels}>
              <WheelColumn
                {...wheel}
                key={`day-${opening}`}
                ref={dayWheel}
                label="روز"
                items={days}
                selectedValue={date.jd}
                getItemLabel={(day) => String(day).padStart(2, "0")}
                onChange={(jd) => setChosen({ ...date, jd })}
              />
              <WheelColumn
                {...wheel}
                key={`month-${opening}`}
                ref={monthWheel}
                label="ماه"
                items={months}
                selectedValue={date.jm}
                getItemLabel={(month) => MONTH_NAMES[month - 1] ?? ""}
                onChange={(jm) => setChosen({ ...date, jm })}
              />
              <WheelColumn
                {...wheel}
                key={`year-${opening}`}
                ref={yearWheel}
                label="سال"
                items={years}
                selectedValue={date.jy}
                onChange={(jy) => setChosen({ ...date, jy })}
              />
            </View>
          </View>
        )}
      </CommonBottomSheet>
    </>
  );
}

const useStyles = createStyles((theme) => ({
  // Side by side, two fields share the row.
  field: { width: "100%", flexShrink: 1 },
  icon: { width: vs(48), alignItems: "center" },
  confirm: { width: "100%" },
  body: { flex: 1, minHeight: WHEEL_HEIGHT + vs(48) },
  captions: {
    flexDirection: "row",
    justifyContent: "space-evenly",
    height: vs(48),
    borderBottomWidth: 1,
    borderBottomColor: theme.B800,
  },
  caption: { paddingVertical: vs(12), textAlign: "center" },
  wheels: { flexDirection: "row", alignItems: "center", justifyContent: "space-evenly", height: WHEEL_HEIGHT },
}));

/*
 * Lays out a screen of filters around a form that the caller owns, and supplies a ready section
 * for a range of dates with its validation rules. `FilterScreen` puts the form into context, where
 * `DateRangeSection` finds its two fields, so that section has to be rendered inside a
 * `FormProvider`. Submitted values reach `onSubmit` once they pass the form's validation.
 * `chosenFilters` then turns such values into address parameters and drops the empty ones: a
 * `fromDate` of "1403/01/05" with a null `toDate` leaves just `fromDate`.
 */
import { Stack } from "expo-router";
import { Children, Fragment, type ReactNode, useEffect, useEffectEvent, useId, useState } from "react";
import { type FieldValues, FormProvider, useFormContext, type UseFormReturn, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import {
  DATE_RANGE_ORDER_MESSAGE,
  FUTURE_JALALI_DATE_MESSAGE,
  getTodayJalali,
  isFutureJalaliDate,
  isJalaliDateRangeInvalid,
} from "@/core/format/dates";
import { usePress } from "@/core/press";
import { MessageIdContext } from "@/design/controls/box-props";
import { IconButton, PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { DateRangeFieldError } from "@/design/controls/date-picker/DateRangeFieldError";
import { FormSection } from "@/design/controls/date-picker/FormSection";
import { WheelDatePicker } from "@/design/controls/date-picker/WheelDatePicker";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { ArrowRight } from "@/icons/ArrowRight";
import { ScrollableYStack } from "./ScrollableYStack";

/**
 * Shared by both ends of the range. Adding a test to a yup schema returns a new schema, so the
 * order test on `toDate` below doesn't reach `fromDate`.
 */
const date = yup
  .string()
  .nullable()
  .test("past", FUTURE_JALALI_DATE_MESSAGE, (text) => !isFutureJalaliDate(text));

/** The rules of the fields that `DateRangeSection` shows; for `yup.object({ ...dateRangeRules, … })`. */
export const dateRangeRules = {
  fromDate: date,
  toDate: date.test("in order", DATE_RANGE_ORDER_MESSAGE, function (text) {
    // `this.parent` is the object that holds both dates, which is why the test is a `function` and
    // not an arrow. The rule needs a sibling that is called exactly `fromDate`.
    return !isJalaliDateRangeInvalid(this.parent.fromDate, text);
  }),
};

/** The parameters of a filtered list's address: what isn't chosen isn't named. */
export const chosenFilters = (values: Record<string, string | null | undefined>): Record<string, string> =>
  Object.fromEntries(Object.entries(values).flatMap(([name, value]) => (value ? [[name, value]] : [])));

interface FilterScreenProps<Values extends FieldValues> {
  form: UseFormReturn<Values, unknown, Values>;
  /** Leads back to the list as it was. */
  onBack: () => void;
  /**
   * Has to empty the fields itself where that is wanted; the screen calls it and does nothing else
   * to the form.
   */
  onClear: () => void;
  onSubmit: (values: Values) => void;
  /** What was chosen is still being looked up. */
  isPreparing?: boolean;
  /** The sections. */
  children: ReactNode;
}

/** The screen on which the customer chooses what a list shows. */
export function FilterScreen<Values extends FieldValues>({
  form,
  onBack,
  onClear,
  onSubmit,
  isPreparing,
  children,
}: FilterScreenProps<Values>) {
  const styles = useStyles();
  // The second of two quick taps would go back once more.
  const { onePress } = usePress();
  // `Children.toArray` leaves out null, undefined and booleans, so a section that is rendered on a
  // condition doesn't leave a stray line behind. Three sections get two separators, before the
  // second and the third. Sections wrapped in one fragment count as a single section.
  return (
    <FormProvider {...form}>
      <Stack.Screen
        options={{
          headerTitle: "فیلترها",
          headerRight: () => (
            <IconButton aria-label="بازگشت" onPress={() => void onePress(onBack)}>
              <ArrowRight />
            </IconButton>
          ),
        }}
      />
      <ScrollableYStack style={styles.page}>
        {Children.toArray(children).map((section, at) => (
          <Fragment key={at}>
            {at > 0 ? <View style={styles.separator} /> : null}
            {section}
          </Fragment>
        ))}
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        <SecondaryButton style={styles.clear} onPress={onClear}>
          حذف فیلترها
        </SecondaryButton>
        <PrimaryButton isLoading={isPreparing} style={styles.submit} onPress={() => void form.handleSubmit(onSubmit)()}>
          تایید و نمایش
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

/** Binds `fromDate` and `toDate`, both as "1403/01/05". */
export function DateRangeSection() {
  const styles = useStyles();
  const messageId = useId();
  // The function itself is handed over, so it runs for the first render and the day then stays the
  // same for as long as the section is mounted.
  const [today] = useState(getTodayJalali);
  // Spread into both pickers. Their own helper text is off because the `DateRangeFieldError` under
  // them is given both names.
  const field = { defaultDate: today, disableHelperText: true };

  // An end before the start is marked as wrong. A new start may have mended that.
  const { getFieldState, trigger } = useFormContext();
  // An effect event reads the current form functions without being a dependency of the effect. An
  // end without an error is left alone, so choosing a start doesn't make an end complain that had
  // nothing wrong. Example: an end of 1403/02/01 is marked after a start of 1403/02/10; moving the
  // start to 1403/01/05 checks the end again, and the order error goes.
  const checkEndAgain = useEffectEvent(() => {
    if (getFieldState("toDate").error) void trigger("toDate");
  });
  const from: unknown = useWatch({ name: "fromDate" });
  // `from` isn't read in the effect; it is listed so that a change of the start sets off the
  // check.
  useEffect(() => checkEndAgain(), [from]);

  return (
    <View style={styles.dates}>
      <MessageIdContext value={messageId}>
        <FormSection title="بازه زمانی" style={styles.dateFields}>
          <View style={styles.half}>
            <WheelDatePicker name="fromDate" placeholder="از تاریخ" {...field} />
          </View>
          <View style={styles.half}>
            <WheelDatePicker name="toDate" placeholder="تا تاریخ" {...field} />
          </View>
        </FormSection>
        <DateRangeFieldError fromName="fromDate" toName="toDate" />
      </MessageIdContext>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  page: { paddingHorizontal: PAGE_PX },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: theme.B800 },
  dates: { paddingBottom: vs(16) },
  dateFields: { paddingBottom: vs(4) },
  half: { flex: 1 },
  footer: { flexDirection: "row", gap: vs(16) },
  clear: { flex: 2 },
  submit: { flex: 3 },
}));

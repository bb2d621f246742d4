/*
 * Shows three date pickers in one form: a pair that makes up a range, with `DateRangeFieldError`
 * below given both names, and a single birth date.
 */
import { FormProvider, useForm } from "react-hook-form";
import { getTodayJalali } from "@/core/format/dates";
import { DateRangeFieldError } from "@/design/controls/date-picker/DateRangeFieldError";
import { FormSection } from "@/design/controls/date-picker/FormSection";
import { WheelDatePicker } from "@/design/controls/date-picker/WheelDatePicker";

export default function DatesGallery() {
  // Both ends of the range start from today when they have no date of their own.
  const today = getTodayJalali();
  // Dates are Jalali strings; 1404/01/31 is a real day, as the first six months have 31.
  const form = useForm({
    defaultValues: { fromDate: "", toDate: "1404/01/31", birthDate: "" },
    errors: { toDate: { type: "after-from", message: "تاریخ پایان باید بعد از تاریخ شروع باشد." } },
  });
  // The birth date's default year, 1370, has to stay within `maxYear`, 1386.
  return (
    <FormProvider {...form}>
      <FormSection title="بازه زمانی">
        <WheelDatePicker name="fromDate" placeholder="از تاریخ" defaultDate={today} disableHelperText />
        <WheelDatePicker name="toDate" placeholder="تا تاریخ" defaultDate={today} disableHelperText />
      </FormSection>
      <DateRangeFieldError fromName="fromDate" toName="toDate" />
      <WheelDatePicker
        name="birthDate"
        label="تاریخ تولد"
        placeholder="انتخاب تاریخ"
        defaultDate={{ jy: 1370, jm: 1, jd: 1 }}
        maxYear={1386}
        headerItems={["روز", "ماه", "سال"]}
      />
    </FormProvider>
  );
}

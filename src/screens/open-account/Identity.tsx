import { yupResolver } from "@hookform/resolvers/yup";
import { toJalaali } from "jalaali-js";
import { useState } from "react";
import { FormProvider } from "react-hook-form";
import * as yup from "yup";
import { ADTRACE_EVENTS } from "@/core/analytics";
import { toCompactJalaliDate } from "@/core/format/dates";
import { useInquiryAndUpdateMutation } from "@/core/iam/queries";
import { t } from "@/core/translations";
import { WheelDatePicker } from "@/design/controls/date-picker/WheelDatePicker";
import { useAppForm } from "@/design/controls/form";
import { NationalCardSerialField, nationalCardSerialNumberSchema } from "./NationalCardSerialField";
import { StepPage } from "./StepPage";
import { useSendStep } from "./useSendStep";

const schema = yup.object({
  birthDate: yup.string().required().label("تاریخ تولد"),
  serialNumber: nationalCardSerialNumberSchema(),
});

/** Customers are from 17 to 100 years old; the wheels open at 18. */
function birthDates(today = new Date()) {
  const yearOf = (age: number) => toJalaali(new Date(today.getFullYear() - age, 0, 1)).jy;
  const defaultDate = toJalaali(new Date(today.getFullYear() - 18, today.getMonth(), today.getDate()));
  return { minYear: yearOf(100), maxYear: yearOf(17), defaultDate };
}

/** Who the applicant is, as the registry knows them. */
export function Identity() {
  const [limits] = useState(birthDates);
  const form = useAppForm({ defaultValues: { birthDate: "", serialNumber: "" }, resolver: yupResolver(schema) });
  const sendStep = useSendStep();
  const { mutateAsync, isPending } = useInquiryAndUpdateMutation();
  const submit = form.handleSubmit(({ birthDate, serialNumber }) =>
    sendStep(() => mutateAsync({ payload: { birthDate: toCompactJalaliDate(birthDate), serialNumber } }), {
      done: ADTRACE_EVENTS.tk_signup_birthdate_submitted,
      failed: ADTRACE_EVENTS.tk_signup_birthdate_error,
    }),
  );

  return (
    <FormProvider {...form}>
      <StepPage title={t("openAccount:identity.title")} active={1} isBusy={isPending} onSubmit={submit}>
        <WheelDatePicker name="birthDate" label="تاریخ تولد" placeholder="تاریخ تولد خود را وارد کنید" {...limits} />
        <NationalCardSerialField returnKeyType="done" onSubmitEditing={() => void submit()} />
      </StepPage>
    </FormProvider>
  );
}

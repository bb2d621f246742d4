import { yupResolver } from "@hookform/resolvers/yup";
import { useEffect, useRef } from "react";
import { FormProvider, type UseFormReturn } from "react-hook-form";
import * as yup from "yup";
import { ADTRACE_EVENTS } from "@/core/analytics";
import { useConfirmInformationMutation, useGetProfileQuery } from "@/core/iam/queries";
import { t } from "@/core/translations";
import "@/core/validation";
import { Autocomplete } from "@/design/controls/Autocomplete";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { Body2 } from "@/design/text";
import { useGetCitiesQuery, useGetMaritalStatusesQuery } from "@/screens/info/queries";
import {
  ADDRESS_INPUT_ROWS,
  createPostalCodeInquiryTest,
  InquirePostalCode,
  postalCodeInquiredField,
  postalCodeInquiredSchema,
} from "@/screens/postal/InquirePostalCode";
import { StepPage } from "./StepPage";
import { useSendStep } from "./useSendStep";

const text = (label: string) => yup.string().required().label(label);
const city = (label: string) =>
  yup
    .number()
    .transform((value: number, original) => (original === "" ? undefined : value))
    .required()
    .label(label);

const makeSchema = (armed: Parameters<typeof createPostalCodeInquiryTest>[0]) =>
  yup.object({
    birthLocationCityId: city("محل تولد"),
    birthLocationCityIdLabel: text("محل تولد"),
    issuanceCityId: city("محل صدور"),
    issuanceCityIdLabel: text("محل صدور"),
    maritalStatus: text("وضعیت تاهل"),
    maritalStatusLabel: text("وضعیت تاهل"),
    homePhone: text("شماره تلفن ثابت"),
    postalCode: text("کدپستی").test(createPostalCodeInquiryTest(armed)),
    address: text("آدرس"),
    [postalCodeInquiredField]: postalCodeInquiredSchema,
  });
type Values = yup.InferType<ReturnType<typeof makeSchema>>;

/** What the bank still has to know about the customer. */
export function CompleteInfoPage() {
  /** The postal code has to be asked for only once the customer wants to go on. */
  const wantsToGoOn = useRef(false);
  const form = useAppForm<Values>({
    defaultValues: { [postalCodeInquiredField]: false },
    resolver: (...form) => yupResolver(makeSchema(wantsToGoOn))(...form),
  });
  const profile = useGetProfileQuery();
  const cities = useGetCitiesQuery();
  const statuses = useGetMaritalStatusesQuery();
  const cityList = {
    query: cities,
    isLoading: cities.isFetching,
    options: (cities.data?.cities ?? []).map(({ id, name }) => ({ value: id, label: name })),
  };
  const statusOptions = (statuses.data?.statuses ?? []).map(({ name, persianName }) => ({
    value: name,
    label: persianName,
  }));
  usePrefill(form, statusOptions);

  const sendStep = useSendStep();
  const { mutateAsync, isPending } = useConfirmInformationMutation();
  const submit = () => {
    wantsToGoOn.current = true;
    return form.handleSubmit(({ [postalCodeInquiredField]: _, ...payload }) =>
      sendStep(() => mutateAsync({ payload }), {
        done: ADTRACE_EVENTS.tk_signup_extra_info_done,
        failed: ADTRACE_EVENTS.tk_signup_extra_info_error,
      }),
    )();
  };

  return (
    <FormProvider {...form}>
      <StepPage
        title={t("openAccount:completeInfo.title")}
        active={5}
        isBusy={isPending}
        disabled={profile.isFetching || cities.isFetching || statuses.isFetching}
        onSubmit={submit}
      >
        <Body2>{t("openAccount:completeInfo.description")}</Body2>
        <Autocomplete name="birthLocationCityId" label="محل تولد" {...cityList} />
        <Autocomplete name="issuanceCityId" label="محل صدور" {...cityList} />
        <Autocomplete
          name="maritalStatus"
          label="وضعیت تاهل"
          query={statuses}
          options={statusOptions}
          isLoading={statuses.isFetching}
          disableSearchable
        />
        <InputController
          name="homePhone"
          label="شماره تلفن ثابت"
          placeholder="شماره تلفن ثابت خود را وارد کنید"
          helperText="مثال: 02112345678"
          inputMode="numeric"
          onlyNumbers
          maxLength={11}
        />
        <InquirePostalCode />
        <InputController name="address" label="آدرس" placeholder="آدرس خود را وارد کنید" rows={ADDRESS_INPUT_ROWS} />
      </StepPage>
    </FormProvider>
  );
}

/** Fills in what the bank knows already, each field once and only while the customer has put nothing there. */
function usePrefill(
  { getValues, setValue }: UseFormReturn<Values, unknown, Values>,
  statuses: { value: string; label: string }[],
) {
  const filled = useRef(new Set<string>());
  const { details, address } = useGetProfileQuery().data ?? {};
  const home = address?.list?.[0];
  const maritalStatusLabel = statuses.find(({ value }) => value === details?.maritalStatus)?.label;

  useEffect(() => {
    const fill = (known: Partial<Values>) => {
      const fields = Object.entries(known) as [keyof Values, never][];
      // A choice and its label, or a code and its address, belong together.
      if (fields.some(([name, value]) => !value || getValues(name) || filled.current.has(name))) return;
      for (const [name, value] of fields) {
        filled.current.add(name);
        // Not `resetField`: that leaves out what no field on the screen is called, such as the choice behind a label.
        setValue(name, value);
      }
    };
    if (!details) return;
    const { birthLocationId, birthLocation, identityIssuanceLocationId, identityIssuanceLocation } = details;
    fill({ birthLocationCityId: birthLocationId, birthLocationCityIdLabel: birthLocation });
    fill({ issuanceCityId: identityIssuanceLocationId, issuanceCityIdLabel: identityIssuanceLocation });
    fill({ maritalStatus: details.maritalStatus, maritalStatusLabel });
    fill({ homePhone: details.homePhone });
    fill({ postalCode: home?.postalCode, address: home?.address });
  }, [details, home, maritalStatusLabel, getValues, setValue]);
}

/*
 * Collects a new postal address, saves it and returns to the shipment step it was opened from. Two
 * thin exports share one page and differ in the route they return to. Inside the form, the chosen
 * province drives the list of cities, and the bank's known address may fill in the postal code and
 * street. Sending goes through useSendOnce, whose outcome decides which address id is carried
 * back.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { router, Stack } from "expo-router";
import { useEffect } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { View } from "react-native";
import * as yup from "yup";
import { createUserAddress } from "@/core/iam/api";
import { forgetUserAddresses, useGetDefaultBankingAddressQuery } from "@/core/iam/queries";
import { goBackOr, useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import "@/core/validation";
import { Autocomplete } from "@/design/controls/Autocomplete";
import { IconButton, PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Cross } from "@/icons/Cross";
import {
  ADDRESS_INPUT_ROWS,
  InquirePostalCode,
  postalCodeInquiredField,
  postalCodeInquiredSchema,
} from "@/screens/postal/InquirePostalCode";
import { useGetCities, useGetProvinces } from "@/screens/postal/queries";

export const NewAddress = () => <NewAddressPage shipment="/issue-card/shipment" />;
export const VipNewAddress = () => <NewAddressPage shipment="/issue-card/vip/shipment" />;

/** Goes back to the order with the new address chosen; one without an id has to be found in the list. */
function NewAddressPage({ shipment }: { shipment: "/issue-card/shipment" | "/issue-card/vip/shipment" }) {
  // For the VIP order these hold templateCode, panMode and the password answer. They must survive
  // the round trip, as VipShipment redirects to the design choice when templateCode is gone.
  const params = useParams();
  return (
    <UserAddressForm
      onSuccess={(addressId) => {
        // On a slow line the address that was chosen before would still stand there as chosen.
        forgetUserAddresses();
        // Dismissing goes back to the shipment screen already in the stack instead of pushing a
        // second one. The new addressId stands after the spread so that it wins over an older one
        // in the params.
        router.dismissTo({ pathname: shipment, params: { ...params, addressId } });
      }}
    />
  );
}

const required = (label: string) => yup.string().required().label(label);
/**
 * Province and city each need both a code and a label, so a label without its code does not pass.
 * The inquiry field lets the state of the postal code check take part in validation.
 */
const schema = yup.object({
  postalCode: required("کد پستی"),
  provinceCode: required("استان"),
  provinceCodeLabel: required("استان"),
  cityCode: required("شهر"),
  cityCodeLabel: required("شهر"),
  address: required("آدرس"),
  [postalCodeInquiredField]: postalCodeInquiredSchema,
});

function UserAddressForm({ onSuccess }: { onSuccess: (addressId: string) => void }) {
  const styles = useStyles();
  // The defaults come from casting an empty object with assert off, so the missing required fields
  // raise no error at this point. A field without a default of its own starts undefined, which is
  // why provinceCode gets a fallback below.
  const form = useAppForm({
    mode: "onChange",
    reValidateMode: "onChange",
    defaultValues: schema.cast({}, { assert: false }),
    resolver: yupResolver(schema),
  });
  usePrefill(form);
  const provinces = useGetProvinces();
  const provinceCode = useWatch({ control: form.control, name: "provinceCode" }) ?? "";
  const cities = useGetCities({ provinceCode });
  const { resetField, setValue } = form;
  // A city belongs to its province, so another province clears both code and label; otherwise the
  // old city could be sent with the new province. It also runs once on mount, when there is no
  // city to lose yet. Resetting the label drops its error and touched state as well.
  useEffect(() => {
    setValue("cityCode", "");
    resetField("cityCodeLabel", { defaultValue: "" });
  }, [provinceCode, resetField, setValue]);

  const { nextStep } = usePress();
  const { sendOnce, isSending } = useSendOnce(createUserAddress, {
    done: ({ id }) => onSuccess(id),
    doneText: "آدرس شما ثبت شد.",
    movesNoMoney: true,
    // Here the address may have been saved, but no answer with its id has arrived. The user still
    // goes back, without an id, to look for it in the list.
    forget: () => nextStep(() => onSuccess("")),
    advice: "ممکن است آدرس شما ثبت شده باشد. پیش از افزودن دوباره آن، فهرست آدرس‌ها را ببینید.",
  });
  // The inquiry field serves the form alone and is taken out here; everything else, labels
  // included, becomes the payload. The handler runs only once the schema has passed.
  const submit = form.handleSubmit(({ [postalCodeInquiredField]: _, ...payload }) => sendOnce({ payload }));

  return (
    <FormProvider {...form}>
      <Stack.Screen
        options={{ headerTitle: t("newAddress:index.title"), headerBackVisible: false, headerLeft: CloseButton }}
      />
      <ScrollableYStack>
        <LockedWhile busy={isSending} style={styles.page}>
          <InquirePostalCode />
          <View style={styles.separator} />
          <View style={styles.fields}>
            <Autocomplete
              name="provinceCode"
              label="استان"
              query={provinces}
              isLoading={provinces.isLoading}
              options={(provinces.data ?? []).map((one) => ({
                value: one.provinceCode,
                label: one.provinceName,
              }))}
            />
            <Autocomplete
              name="cityCode"
              label="شهر"
              placeholder={provinceCode ? undefined : "ابتدا استان را انتخاب کنید"}
              disabled={!provinceCode}
              query={cities}
              isLoading={cities.isLoading}
              options={(cities.data ?? []).map((one) => ({ value: one.cityCode, label: one.cityName }))}
            />
            <InputController
              name="address"
              label="آدرس"
              placeholder="آدرس خود را وارد کنید"
              rows={ADDRESS_INPUT_ROWS}
            />
          </View>
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton isLoading={isSending} onPress={() => void submit()}>
          {t("common:buttons.add")}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

type Values = yup.InferType<typeof schema>;

/** Offers the address that the bank knows. Code and street belong together: once one is begun, neither is filled in. */
function usePrefill({ getFieldState, getValues, resetField }: ReturnType<typeof useAppForm<Values, unknown, Values>>) {
  // Undefined until the query answers, which may be after the user has begun to type.
  const known = useGetDefaultBankingAddressQuery().data;
  useEffect(() => {
    const fields = ["postalCode", "address"] as const;
    // One begun field blocks both. If the user has typed "12" as the postal code when the answer
    // comes, the street stays empty too, so a foreign street never joins that code. Values filled
    // in earlier also stop a later refetch from writing over them.
    if (!known || fields.some((name) => getValues(name) || getFieldState(name).isTouched)) return;
    // Resetting with a new default, rather than setting a value, makes the known address the
    // form's starting point, so it does not count as a change by the user. A part the bank lacks
    // becomes an empty text.
    for (const name of fields) resetField(name, { defaultValue: known[name] ?? "" });
  }, [known, getFieldState, getValues, resetField]);
}

function CloseButton() {
  return (
    <IconButton aria-label="بستن" onPress={() => goBackOr("/")}>
      <Cross />
    </IconButton>
  );
}

const useStyles = createStyles((theme) => ({
  page: { paddingHorizontal: PAGE_PX },
  separator: { height: 1, marginVertical: vs(32), backgroundColor: theme.B800 },
  fields: { gap: vs(16) },
}));

import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { useEffect } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { useGetProfileQuery, useUpdateNationalCardSerialMutation } from "@/core/iam/queries";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { PageTitle } from "@/design/frames/PageTitle";
import { PicturePage } from "@/design/frames/PicturePage";
import { Body2, Heading2 } from "@/design/text";
import { NationalCardSerialField, nationalCardSerialNumberSchema } from "./NationalCardSerialField";
import { useSendStep } from "./useSendStep";

const REJECTED = "سریال کارت ملی وارد شده اشتباه است.";

/** The field takes English letters and digits only. */
const isSameSerial = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Asks again for a serial that the bank has refused. */
export function Serial() {
  const rejected = useGetProfileQuery().data?.details?.nationalCardSerialNumber ?? "";
  const schema = yup.object({
    serialNumber: nationalCardSerialNumberSchema().test(
      "rejected-serial",
      REJECTED,
      (value) => !rejected || !value || !isSameSerial(value, rejected),
    ),
  });
  const form = useAppForm({ defaultValues: { serialNumber: "" }, resolver: yupResolver(schema) });
  const { reset, setError, clearErrors, formState } = form;
  const { isDirty } = formState;
  const typed = useWatch({ control: form.control, name: "serialNumber" });

  useEffect(() => {
    if (rejected && !isDirty) reset({ serialNumber: rejected });
  }, [rejected, isDirty, reset]);
  useEffect(() => {
    if (!rejected) return;
    if (!typed) clearErrors("serialNumber");
    else if (isSameSerial(typed, rejected)) setError("serialNumber", { type: "rejected-serial", message: REJECTED });
  }, [typed, rejected, setError, clearErrors]);

  const sendStep = useSendStep();
  const { mutateAsync, isPending } = useUpdateNationalCardSerialMutation();
  const submit = form.handleSubmit((payload) => sendStep(() => mutateAsync({ payload })));

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "", headerBackVisible: false }} />
      <PicturePage
        picture="interactive-card"
        buttons={
          <PrimaryButton isLoading={isPending} onPress={() => void submit()} style={styles.button}>
            تأیید و ارسال
          </PrimaryButton>
        }
      >
        <PageTitle text={Heading2} style={styles.centered}>
          شماره سریال کارت ملی اشتباه است
        </PageTitle>
        <Body2 style={styles.centered}>
          شماره سریال کارت ملی وارد شده اشتباه است. لطفاً پس از بررسی، دوباره آن را وارد کنید.
        </Body2>
        <LockedWhile busy={isPending}>
          <NationalCardSerialField returnKeyType="done" onSubmitEditing={() => void submit()} />
        </LockedWhile>
      </PicturePage>
    </FormProvider>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 }, centered: { textAlign: "center" } });

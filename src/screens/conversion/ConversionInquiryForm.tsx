/*
 * Shows one input for the given conversion type, sends its number to the bank and lists the answer
 * below. The hook supplies both the field's settings and the mutation, and the same settings feed
 * the input and the validation schema. Submitting, by the button or the keyboard, goes through
 * form validation before the inquiry is made. Each edit of the field resets the mutation, which
 * removes the answer that belonged to the earlier number.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { FormProvider } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { SummaryItem } from "@/core/summary";
import { t } from "@/core/translations";
import { IconButton, PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Heading2 } from "@/design/text";
import { IR } from "@/icons/IR";
import { ReceiptContent } from "@/screens/archive/ReceiptContent";
import { useConversionMutation } from "./queries";
import { ConversionTypeEnum, getConversionSchema } from "./types";

/** One number, and what the bank says to it. */
export function ConversionInquiryForm({ type }: { type: ConversionTypeEnum }) {
  // The reset also lets go of an inquiry still under way: its late answer no longer reaches data,
  // and isPending falls back to false, so the new number can be sent at once.
  const { config, inquire, isPending, data, reset } = useConversionMutation(type);
  const { fieldName, label, onlyNumbers, maxLength } = config;
  // The form has a single field whose name depends on the type, such as "iban" or "pan". The
  // default value, the schema and the input must all use that same name, or the typed number would
  // never reach the validation.
  const form = useAppForm<Record<string, string>>({
    defaultValues: { [fieldName]: "" },
    resolver: yupResolver(getConversionSchema(type, config)),
  });
  // The callback runs only when the schema accepts the value; otherwise the errors stay in the
  // form state and nothing is sent.
  const submit = form.handleSubmit((values) => {
    // The keyboard's done key can submit as well as the button, so a second submit during a
    // running inquiry is stopped here.
    if (!isPending) inquire(values[fieldName] ?? "");
  });
  return (
    <FormProvider {...form}>
      <ScrollableYStack style={styles.page}>
        <View style={styles.inset}>
          <InputController
            name={fieldName}
            label={label}
            placeholder={`${label} را وارد کنید`}
            inputMode="numeric"
            autoComplete="off"
            onlyNumbers={onlyNumbers}
            maxLength={maxLength}
            enableLtr={type === ConversionTypeEnum.CARD_INFO}
            endIcon={
              type === ConversionTypeEnum.IBAN_TO_DEPOSIT ? (
                <IconButton>
                  <IR color="$B600" />
                </IconButton>
              ) : null
            }
            returnKeyType="done"
            onSubmitEditing={() => void submit()}
            // What is shown always belongs to the number in the field, also when its answer is still on the way.
            onChangeText={reset}
          />
        </View>
        <ConversionInquiryResult title="اطلاعات حساب" items={data?.data.data} />
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton isLoading={isPending} onPress={() => void submit()}>
          {t("common:buttons.inquire")}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

/**
 * Draws nothing both before the first answer and for an empty one, so the heading never stands
 * without rows under it.
 */
function ConversionInquiryResult({ title, items }: { title: string; items?: SummaryItem[] }) {
  if (!items?.length) return null;
  return (
    <View>
      <Heading2 isHeading style={styles.inset}>
        {title}
      </Heading2>
      <ReceiptContent mainItems={items} showContactFooter={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16) },
  inset: { paddingHorizontal: PAGE_PX },
});

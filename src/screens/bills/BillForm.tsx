/*
 * Builds the bill inquiry forms from a list of field names. One generic form derives its defaults,
 * validation and inputs from that list, and the exported forms differ in the fields and kind they
 * pass. BillInquiryLayout gets the form and a function that turns the numbers into a request.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import * as yup from "yup";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { BillInquiryLayout } from "./BillInquiryLayout";
import { type IBillUtilityType, IBillPhoneType } from "./kinds";

/**
 * The keys serve as form field names and as request properties, so renaming one changes what is
 * sent.
 */
const LABELS = { billId: "شناسه قبض", paymentId: "شناسه پرداخت", phoneNumber: "تلفن ثابت" };
type Field = keyof typeof LABELS;

interface BillFormProps {
  fields: Field[];
  type?: string;
}

/** Asks for a bill by the numbers printed on it. Without a kind it knows no saved bills either. */
function BillForm({ fields, type }: BillFormProps) {
  // For billId and paymentId the defaults become { billId: "", paymentId: "" }, and the schema
  // requires both. In the inputs below, the last name, paymentId, is the one whose submit key
  // sends the form.
  const form = useAppForm({
    defaultValues: Object.fromEntries(fields.map((name) => [name, ""])),
    resolver: yupResolver(
      yup.object(Object.fromEntries(fields.map((name) => [name, yup.string().required().label(LABELS[name])]))),
    ),
  });
  return (
    <BillInquiryLayout form={form} toRequest={(numbers) => ({ type, ...numbers })} subTypes={type ? [type] : undefined}>
      {(submit) =>
        fields.map((name) => (
          <InputController
            key={name}
            name={name}
            label={LABELS[name]}
            placeholder={`${LABELS[name]} را وارد کنید`}
            onlyNumbers
            inputMode="numeric"
            onSubmitEditing={name === fields.at(-1) ? submit : undefined}
          />
        ))
      }
    </BillInquiryLayout>
  );
}

export const BillTypeForm = ({ billType }: { billType: IBillUtilityType }) => (
  <BillForm type={billType} fields={["billId"]} />
);
export const BillPaymentForm = ({ type }: { type?: string }) => (
  <BillForm type={type} fields={["billId", "paymentId"]} />
);
export const PhoneForm = () => <BillForm type={IBillPhoneType.PHONE_LANDLINE} fields={["phoneNumber"]} />;

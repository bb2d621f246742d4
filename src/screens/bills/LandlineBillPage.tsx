import { useState } from "react";
import { BillPaymentForm, PhoneForm } from "./BillForm";
import { BillHeader } from "./BillHeader";
import { BillTab, ITabEnum } from "./BillTab";
import { IBillPhoneType } from "./kinds";

export function LandlineBillPage() {
  const [tab, setTab] = useState<ITabEnum>(ITabEnum.PAY_DEBT);
  return (
    <>
      <BillHeader title="قبض تلفن ثابت" />
      <BillTab value={tab} onValueChange={setTab} />
      {tab === ITabEnum.PAY_DEBT ? <PhoneForm /> : <BillPaymentForm type={IBillPhoneType.PHONE_LANDLINE} />}
    </>
  );
}

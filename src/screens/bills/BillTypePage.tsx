import { Redirect } from "expo-router";
import { useState } from "react";
import { useParams } from "@/core/navigation";
import { BillPaymentForm, BillTypeForm } from "./BillForm";
import { BillHeader } from "./BillHeader";
import { BillTab, ITabEnum } from "./BillTab";
import { getBillLabel, type IBillUtilityType, isUtilityType } from "./kinds";

/** Water, electricity and gas. */
export function BillTypePage() {
  const type = useParams().type?.toUpperCase();
  if (!isUtilityType(type)) return <Redirect href="/home" />;
  // Another kind is another page: it starts from its first tab.
  return <UtilityBill key={type} type={type} />;
}

function UtilityBill({ type }: { type: IBillUtilityType }) {
  const [tab, setTab] = useState<ITabEnum>(ITabEnum.PAY_DEBT);
  return (
    <>
      <BillHeader title={`پرداخت قبض ${getBillLabel(type)}`} />
      <BillTab value={tab} onValueChange={setTab} />
      {tab === ITabEnum.PAY_DEBT ? <BillTypeForm billType={type} /> : <BillPaymentForm type={type} />}
    </>
  );
}

/*
 * Lets the customer pick one of three conversions and shows the inquiry form for it. The chosen
 * type lives here, the tabs change it, and it is also the form's key. A change of tab therefore
 * mounts a new form, with an empty field, its own schema and no answer left from the previous
 * type.
 */
import { Stack } from "expo-router";
import { useState } from "react";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { PAGE_PX } from "@/design/scale";
import { ConversionInquiryForm } from "./ConversionInquiryForm";
import { ConversionTypeEnum } from "./types";

/** Finds one number of an account by another. */
export function ConvertPage() {
  const [type, setType] = useState<ConversionTypeEnum>(ConversionTypeEnum.DEPOSIT_TO_IBAN);
  return (
    <>
      <Stack.Screen options={{ headerTitle: "تبدیل" }} />
      <ConversionTabs value={type} onValueChange={setType} />
      <ConversionInquiryForm key={type} type={type} />
    </>
  );
}

interface ConversionTabsProps {
  value: ConversionTypeEnum;
  onValueChange: (type: ConversionTypeEnum) => void;
}

/**
 * The props carry the value and its setter straight into the group, so the tabs keep no state of
 * their own.
 */
function ConversionTabs(props: ConversionTabsProps) {
  return (
    <ToggleGroup {...props} aria-label="نوع تبدیل" id="conversion-tab" style={frame}>
      <ToggleGroupItem value={ConversionTypeEnum.CARD_INFO} leftRadius style={third}>
        تبدیل کارت
      </ToggleGroupItem>
      <ToggleGroupItem value={ConversionTypeEnum.IBAN_TO_DEPOSIT} style={third}>
        شبا به حساب
      </ToggleGroupItem>
      <ToggleGroupItem value={ConversionTypeEnum.DEPOSIT_TO_IBAN} rightRadius style={third}>
        حساب به شبا
      </ToggleGroupItem>
    </ToggleGroup>
  );
}

const frame = { paddingHorizontal: PAGE_PX };
/**
 * A basis of zero keeps the length of a tab's text out of its starting width.
 */
const third = { flexBasis: 0 } as const;

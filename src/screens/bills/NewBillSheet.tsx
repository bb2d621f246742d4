import { router } from "expo-router";
import { type RefObject } from "react";
import { ASSET_PREFIX } from "@/core/settings";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { ServiceButton } from "@/shell/services/ServiceButton";
import { ServicesRow } from "@/shell/services/ServicesSection";

const kinds = [
  { title: "تلفن همراه", icon: "mobile_bill", href: "/bill/mobile" },
  { title: "برق", icon: "electricity_bill", href: "/bill/ELECTRICITY" },
  { title: "آب", icon: "water_bill", href: "/bill/WATER" },
  { title: "گاز", icon: "gas_bill", href: "/bill/GAS" },
  { title: "تلفن ثابت", icon: "phone_bill", href: "/bill/phone" },
  { title: "سایر", icon: "other_bill", href: "/bill/other" },
] as const;

const picture = { width: vs(36), height: vs(36) };

/** Asks what kind of bill it is, and opens its page. */
export function NewBillSheet({ ref }: { ref: RefObject<CommonBottomSheetRef | null> }) {
  return (
    <CommonBottomSheet ref={ref} title="قبض جدید">
      <ServicesRow>
        {kinds.map(({ title, icon, href }) => (
          <ServiceButton
            key={href}
            title={title}
            icon={<MemoizeImage source={{ uri: `${ASSET_PREFIX}/icons/services/${icon}.svg` }} style={picture} />}
            onPress={() => {
              ref.current?.dismiss();
              router.navigate(href);
            }}
          />
        ))}
      </ServicesRow>
    </CommonBottomSheet>
  );
}

/*
 * Shows a metal's trading rules in a bottom sheet, which the parent opens through `ref`. The texts
 * come from the remote configuration.
 */
import type { RefObject } from "react";
import { useGetConfigsQuery } from "@/core/remote-config";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Policies } from "@/design/frames/Policies";
import { PAGE_PX } from "@/design/scale";
import type { Metal } from "@/screens/investment/portfolios";

interface RulesSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  /**
   * Picks the metal's entry in the configuration; if there is none, `Policies` gets undefined
   * rules.
   */
  configKey: Metal;
  title: string;
}

/** The rules of trading a metal, as the server words them. */
export function RulesSheet({ ref, configKey, title }: RulesSheetProps) {
  // The same query hook as on the trade page, called here so that the parent need not pass the
  // rules down.
  const configs = useGetConfigsQuery();
  return (
    <CommonBottomSheet ref={ref} title={title} enabledContentSize px={0}>
      <OnceLoaded query={configs} compact>
        {(config) => <Policies rules={config[configKey]?.rules} style={{ paddingEnd: PAGE_PX }} />}
      </OnceLoaded>
    </CommonBottomSheet>
  );
}

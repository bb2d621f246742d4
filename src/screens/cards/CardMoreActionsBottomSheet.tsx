import { router } from "expo-router";
import { type RefObject, useState } from "react";
import { ADTRACE_CARD_TYPE, ADTRACE_ISSUE_TYPE, traceIt } from "@/core/analytics";
import { usePress } from "@/core/press";
import { BottomSheetMenu, type BottomSheetMenuItem } from "@/design/frames/BottomSheetMenu";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { vs } from "@/design/scale";
import { Card } from "@/icons/Card";
import { Vip } from "@/icons/Vip";
import type { CardOperation, CardRecord, PanModeEnum } from "./api";
import { CardInformation } from "./CardInformation";
import { useCardOperationHandlers } from "./operations";

type Page =
  | { type: "MENU"; title: string; operations: CardOperation[] }
  | { type: "CARD_INFORMATION"; title: string }
  | { type: "CARD_MODEL"; title: string; reissues: CardOperation[] }
  | { type: "PAN_MODE"; title: string; reissues: CardOperation[]; isPremium: boolean };

interface CardMoreActionsBottomSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  value: CardRecord;
  operations: CardOperation[];
}

/** The card's menu: the server chooses the operations, the app knows what they do. */
export function CardMoreActionsBottomSheet({ ref, value, operations }: CardMoreActionsBottomSheetProps) {
  const handlers = useCardOperationHandlers();
  const { onePress } = usePress();
  const [opened, setOpened] = useState<Page[]>([]);
  const page: Page = opened.at(-1) ?? { type: "MENU", title: "موارد بیشتر", operations };
  const open = (next: Page) => setOpened([...opened, next]);

  const runAndClose = (run: (() => unknown) | undefined) =>
    void onePress(async () => {
      try {
        await run?.();
      } catch {
        // The customer has been told why; the menu stays for another try.
        return;
      }
      ref.current?.dismiss();
    });

  function menuRow({ name, label, items = [] }: CardOperation): BottomSheetMenuItem[] {
    const handler = handlers.get(name);
    if (!handler) return [];
    const row = { title: label, icon: handler.icon, isLoading: handler.isLoading };
    if (items.length > 0) {
      const group: Page =
        name === "REISSUE_CARD"
          ? { type: "CARD_MODEL", title: "نوع کارت", reissues: items }
          : { type: "MENU", title: label, operations: items };
      return [{ ...row, onPress: () => open(group) }];
    }
    if (handler.showsInformation) return [{ ...row, onPress: () => open({ type: "CARD_INFORMATION", title: label }) }];
    return handler.run ? [{ ...row, onPress: () => runAndClose(handler.run) }] : [];
  }

  function panModeRow({ name, label }: CardOperation, isPremium: boolean): BottomSheetMenuItem[] {
    const handler = handlers.get(name);
    if (!handler) return [];
    const { icon, isLoading, panMode } = handler;
    const run = isPremium && panMode ? () => orderPremiumCard(panMode) : handler.run;
    return [{ title: label, icon, isLoading, onPress: () => runAndClose(run) }];
  }

  function rows(): BottomSheetMenuItem[] {
    switch (page.type) {
      case "MENU":
        return page.operations.flatMap(menuRow);
      case "PAN_MODE":
        return page.reissues.flatMap((reissue) => panModeRow(reissue, page.isPremium));
      case "CARD_MODEL": {
        const choose = (isPremium: boolean) => () =>
          open({ type: "PAN_MODE", title: "شماره کارت", reissues: page.reissues, isPremium });
        return [
          { title: "کارت پریمیوم", icon: Vip, onPress: choose(true) },
          { title: "کارت عادی", icon: Card, onPress: choose(false) },
        ];
      }
      case "CARD_INFORMATION":
        return [];
    }
  }

  return (
    <PagedBottomSheet
      ref={ref}
      title={page.title}
      snapPoints={[vs(490)]}
      px={0}
      onBack={opened.length > 0 ? () => setOpened(opened.slice(0, -1)) : undefined}
      onClose={() => setOpened([])}
    >
      {page.type === "CARD_INFORMATION" ? <CardInformation value={value} /> : <BottomSheetMenu items={rows()} />}
    </PagedBottomSheet>
  );
}

function orderPremiumCard(panMode: PanModeEnum) {
  void traceIt("tk_card_flow_started", { issue_type: ADTRACE_ISSUE_TYPE.reissue, type: ADTRACE_CARD_TYPE.premium });
  router.navigate({ pathname: "/issue-card/vip/select-card", params: { panMode } });
}

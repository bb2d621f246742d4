/*
 * Shows the repayments of the chosen tab and loan type, lets the customer tick several and starts
 * one payment for them. Tab and type make up the query, its answer feeds the list, and a tap in
 * the list comes back through toggle, where the rules decide on the new selection. The footer
 * appears once something is selected, and gets the same ids that the payment starts with. It
 * stands outside LockedWhile, so the pending state is handed to it separately.
 */
import { Stack } from "expo-router";
import { useState } from "react";
import { View } from "react-native";
import { toastService } from "@/core/toast";
import { ChipTabs } from "@/design/frames/ChipTabs";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { CreditQueryState } from "./CreditQueryState";
import { CreditTabs } from "./CreditTabs";
import { InstallmentsFooter } from "./InstallmentsFooter";
import { InstallmentsList } from "./InstallmentsList";
import type { CreditRepayments } from "./repayment-api";
import { useGetCreditRepaymentsQuery, useStartCreditPayment } from "./repayment-queries";
import { toggleCreditInstallmentSelection } from "./rules";

const tabs = [
  { value: "paid", title: "تاریخچه" },
  { value: "upcoming", title: "اقساط پیش رو" },
] as const;

/**
 * Means that no type is chosen. It is compared with the chip's value but never sent as a typeId.
 */
const ALL = "ALL";

/** The installments of all loans; several can be paid at once. */
export function CreditInstallmentsPage() {
  const styles = useStyles();
  const [tab, setTab] = useState<"paid" | "upcoming">("upcoming");
  const [type, setType] = useState(ALL);
  const [ticked, setTicked] = useState<string[]>([]);

  // Spreading false adds nothing, so the upcoming tab with ALL asks for { paid: false }, and with
  // a type "x" for { paid: false, typeId: "x" }.
  const query = useGetCreditRepaymentsQuery({ paid: tab === "paid", ...(type !== ALL && { typeId: type }) });
  const answer = query.data;
  const { title = "", filters = [] } = useLastListing(answer) ?? {};

  // What has been paid in the meantime can't be chosen any longer.
  const selected = ticked.filter((id) => answer?.items.some((item) => item.id === id && item.selectable));
  // Starts from the selection that still holds, not from the raw ticks, so that ids which have
  // dropped out don't enter the next one. A refused choice leaves the ticks as they are, and is
  // explained only if the answer brings a message for it.
  const toggle = (id: string) => {
    if (!answer) return;
    const next = toggleCreditInstallmentSelection(answer.items, selected, id);
    if (next) setTicked(next);
    else if (answer.selectionOrderMessage) toastService.warning(answer.selectionOrderMessage);
  };

  const { startPayment, isPending } = useStartCreditPayment();

  return (
    <>
      <Stack.Screen options={{ headerTitle: title }} />
      <LockedWhile busy={isPending} style={styles.page}>
        <View style={styles.tabs}>
          <CreditTabs
            value={tab}
            onValueChange={(next) => {
              // Ticks belong to the list they were made in. Left in the state, they would be
              // filtered out under the other tab but show up again on the way back.
              setTicked([]);
              setTab(next);
            }}
            items={tabs}
          />
        </View>
        <ChipTabs
          label="نوع وام"
          items={filters.map((filter) => ({ value: filter.key, title: filter.title }))}
          value={type}
          onValueChange={(next) => {
            // Same rule as for the tabs: another loan type starts with nothing ticked.
            setTicked([]);
            setType(next);
          }}
          chipProps={{ style: styles.chip }}
          selectedChipProps={{ style: styles.chosenChip, pressStyle: styles.chosenChip }}
          contentContainerStyle={styles.chips}
        />
        <CreditQueryState query={query} hasData={answer !== undefined}>
          {answer ? (
            <InstallmentsList
              // Another list begins at its top.
              key={`${tab} ${type}`}
              answer={answer}
              selected={selected}
              onToggle={toggle}
              onRefresh={() => query.refetch()}
            />
          ) : null}
        </CreditQueryState>
      </LockedWhile>
      {selected.length > 0 ? (
        <InstallmentsFooter
          installmentIds={selected}
          isPaying={isPending}
          onPay={() => startPayment({ installmentIds: selected })}
        />
      ) : null}
    </>
  );
}

/** Title and filters stay in their place while another tab loads. */
function useLastListing(answer: CreditRepayments | undefined) {
  const [last, setLast] = useState(answer);
  // Setting state while rendering makes React render again at once. The comparison ends that after
  // one round; without it the component would loop.
  if (answer && answer !== last) setLast(answer);
  return answer ?? last;
}

const useStyles = createStyles((theme) => ({
  page: { flex: 1 },
  tabs: { paddingHorizontal: PAGE_PX },
  chips: { paddingHorizontal: PAGE_PX, paddingBottom: vs(16) },
  chip: { borderColor: theme.B800 },
  chosenChip: { borderColor: theme.C900, backgroundColor: theme.C900 },
}));

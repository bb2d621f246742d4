/*
 * Fetches the summary for the chosen installments and shows its total above the pay button. The
 * total and the button's title both come from that summary, while paying itself is left to the
 * parent through onPay.
 */
import { View } from "react-native";
import { PrimaryButton, TextButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ConfigRow } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { useGetCreditPaymentSummaryQuery } from "./repayment-queries";

interface InstallmentsFooterProps {
  installmentIds: string[];
  isPaying: boolean;
  onPay: () => void;
}

/** What the chosen installments cost together, and the way to pay them. */
export function InstallmentsFooter({ installmentIds, isPaying, onPay }: InstallmentsFooterProps) {
  const styles = useStyles();
  // Refetching and paying both put the button into its loading state, so that nobody pays on a
  // total that is just being renewed.
  const { data: summary, isError, isFetching, refetch } = useGetCreditPaymentSummaryQuery(installmentIds);
  const submitTitle = summary?.submitTitle ?? "";
  // On an error the retry button takes the place of the total, and paying is disabled. The pay
  // button is there while fetching, even without a title yet, but goes once a finished fetch has
  // brought none.
  return (
    <ScreenFooter style={styles.footer}>
      <View style={styles.total}>
        {isError ? (
          <TextButton isLoading={isFetching} onPress={() => void refetch()}>
            تلاش دوباره
          </TextButton>
        ) : (
          <ConfigRow row={summary?.total} />
        )}
      </View>
      {isFetching || submitTitle ? (
        <PrimaryButton isLoading={isFetching || isPaying} disabled={isError} onPress={onPay} style={styles.button}>
          {submitTitle}
        </PrimaryButton>
      ) : null}
    </ScreenFooter>
  );
}

const useStyles = createStyles((theme) => ({
  footer: {
    minHeight: vs(128),
    justifyContent: "space-between",
    gap: vs(12),
    borderTopWidth: 1,
    borderTopColor: theme.B800,
    backgroundColor: theme.white,
  },
  total: { minHeight: vs(32), justifyContent: "center" },
  button: { width: "100%" },
}));

/*
 * Lets the customer set how many cards of each weight to order and shows the resulting grams and
 * value. useSelectWeight supplies the products, counts, totals and handlers, and the page picks
 * between loader, error and Choice by its flags. A change in a product row goes to the hook with
 * the product's id and comes back through counts, so Choice holds no state of its own.
 */
import { Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { getErrorDetail } from "@/core/api/client";
import { LOAD_ERROR } from "@/core/api/error-state";
import { toFaNum } from "@/core/format/numbers";
import { goBackOr, useParams } from "@/core/navigation";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { GeneralLoading } from "@/design/frames/Loaders";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { PhysicalDeliveryProductRow } from "./PhysicalDeliveryProductRow";
import { useSelectWeight } from "./useSelectWeight";

/**
 * Stands in for a price or total that has no text to show.
 */
const UNKNOWN = "-";

/** The first step of a new order: how many cards of which weight. */
export function SelectWeightPage() {
  const { commodity } = useParams();
  // Called in the page and not in Choice, so the hook stays mounted when Choice gives way to the
  // loader or the error.
  const order = useSelectWeight({ commodity });
  // Choice is rendered only when neither loading nor an error stands in the way. The error shows
  // its own detail if it has one, and the general load message otherwise.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتخاب وزن" }} />
      {order.isLoading ? <GeneralLoading /> : null}
      {order.error ? (
        <RetryErrorState
          message={getErrorDetail(order.error) ?? LOAD_ERROR}
          onRetry={order.refetch}
          style={styles.fill}
        />
      ) : null}
      {order.isLoading || order.error ? null : <Choice {...order} commodity={commodity} />}
    </>
  );
}

/**
 * The props are the hook's whole result plus the commodity, so a new field returned by the hook
 * reaches Choice without being passed by hand.
 */
function Choice({ commodity, ...order }: ReturnType<typeof useSelectWeight> & { commodity: string | undefined }) {
  const { pricePerGramItem: price, description, counts, isEvaluating } = order;
  // The price prefers the ready-made text, then a nonzero pricePerGram, then the dash: with no
  // text, 0 gives "-". A product without an entry in counts shows 0. Only submitting locks the
  // page; while the totals are being evaluated the counts can still be changed, but going on is
  // disabled, so an order can't be submitted from here until the evaluation has ended. Back passes
  // the commodity along to its fallback route, so that the list opens for the same metal.
  return (
    <>
      <ScrollableYStack onRefresh={order.refetch}>
        <LockedWhile busy={order.isSubmitting} style={styles.page}>
          <BackgroundRow
            variant="dark"
            title={price?.persianName ?? ""}
            value={price?.value || (Number(order.pricePerGram) ? toFaNum(order.pricePerGram) : UNKNOWN)}
            valueSuffix={price?.unit ?? "ریال"}
          />
          {description ? <Body2>{description}</Body2> : null}
          {order.products.map((product) => (
            <PhysicalDeliveryProductRow
              key={product.id}
              product={product}
              count={counts.get(product.id) ?? 0}
              onChange={(count) => order.handleCountChange(product.id, count)}
              commodity={commodity}
            />
          ))}
          <BackgroundRow
            variant="dark"
            title="جمع گرم درخواستی:"
            value={toFaNum(order.totalGrams) || UNKNOWN}
            valueSuffix="گرم"
            isLoading={isEvaluating}
          />
          <BackgroundRow
            variant="dark"
            title={commodity === "SILVER" ? "ارزش نقدی نقره درخواستی" : "ارزش نقدی طلای درخواستی"}
            value={toFaNum(order.totalValue) || UNKNOWN}
            valueSuffix="ریال"
            isLoading={isEvaluating}
          />
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        <SecondaryButton
          style={styles.back}
          onPress={() =>
            goBackOr({ pathname: "/investment/physical-delivery", params: commodity ? { commodity } : undefined })
          }
        >
          بازگشت
        </SecondaryButton>
        <PrimaryButton
          style={styles.goOn}
          disabled={!order.hasSelection || isEvaluating}
          isLoading={order.isSubmitting || isEvaluating}
          onPress={order.handleSubmit}
        >
          تایید و ادامه
        </PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: vs(16), paddingTop: vs(8), paddingHorizontal: PAGE_PX },
  footer: { flexDirection: "row", gap: vs(16) },
  back: { flex: 2 },
  goOn: { flex: 3 },
});

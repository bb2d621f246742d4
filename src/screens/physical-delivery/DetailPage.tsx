/*
 * Shows one physical delivery request and offers to cancel it where the request allows that. The
 * id from the route feeds both the query and the footer, and OnceLoaded hands the loaded request
 * to the render function. Details lays out the status, the steps, the ordered products and the
 * receipt link inside the scroll view, while Footer stays below it. Footer takes its cancelling
 * state and handlers from usePhysicalDeliveryWithdraw and shares them between its button and the
 * withdraw sheet, so both follow the same pending flags.
 */
import { router, Stack } from "expo-router";
import { View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { goBackOr, useParams } from "@/core/navigation";
import { PrimaryButton, SecondaryButton, TextButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { ActiveDot } from "@/design/frames/Stepper";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2, Body4, Heading2 } from "@/design/text";
import { Pin } from "@/icons/Pin";
import { Receipt } from "@/icons/Receipt";
import type { PhysicalDeliveryRequest } from "./api";
import { PhysicalDeliveryWithdrawSheet } from "./PhysicalDeliveryWithdrawSheet";
import { useGetPhysicalDeliveryRequestQuery } from "./queries";
import { usePhysicalDeliveryWithdraw } from "./usePhysicalDeliveryWithdraw";

/** How one order stands, and the way to cancel it. */
export function DetailPage() {
  // The empty default keeps id a string, as both the query and Footer take it, when the route
  // carries none.
  const { id = "" } = useParams();
  const query = useGetPhysicalDeliveryRequestQuery({ id });
  // The header options sit outside OnceLoaded, so the title doesn't depend on the request. Pulling
  // down refetches the same query that feeds the page, so Details and canWithdraw are renewed
  // together.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "تحویل فیزیکی" }} />
      <OnceLoaded query={query}>
        {(request) => (
          <>
            <ScrollableYStack style={{ paddingHorizontal: PAGE_PX }} onRefresh={() => query.refetch()}>
              <Details {...request} />
            </ScrollableYStack>
            <Footer id={id} canWithdraw={request.canWithdraw} />
          </>
        )}
      </OnceLoaded>
    </>
  );
}

/**
 * The empty-array defaults apply when a list is undefined, not when it is null, and let the length
 * checks below run without a guard. An empty list drops its whole block, heading and border
 * included. The picture, an item's title or description and the receipt link are likewise left out
 * when their value is empty.
 */
function Details({ iconUrl, statusPersian, items = [], products = [], archiveId }: PhysicalDeliveryRequest) {
  const styles = useStyles();
  // An item's key joins order and title, so two items with the same order but different titles
  // stay apart: 2 with "A" and 2 with "B" give "2-A" and "2-B". Items that share both would clash.
  // Products are keyed by productTypeId, so a type is expected once per request.
  return (
    <>
      {iconUrl ? <MemoizeImage source={{ uri: iconUrl }} contentFit="contain" style={styles.picture} /> : null}
      <Heading2 isHeading style={styles.centered}>
        وضعیت درخواست
      </Heading2>
      <View style={styles.marker}>
        <View style={styles.line} />
        <ActiveDot />
        <View style={styles.line} />
      </View>
      <Body1 style={styles.centered}>{statusPersian}</Body1>

      {items.length > 0 ? (
        <View style={styles.items}>
          {items.map(({ order, title, description }) => (
            <Row key={`${order}-${title}`} accessible iconLead={<Pin />}>
              {title ? <Body1>{title}</Body1> : null}
              {description ? <Body2>{description}</Body2> : null}
            </Row>
          ))}
        </View>
      ) : null}

      {products.length > 0 ? (
        <View style={styles.products}>
          <Body1>جزئیات وزن طلای سفارش داده شده</Body1>
          <View style={styles.box}>
            {products.map((product) => (
              <View key={product.productTypeId} accessible style={styles.product}>
                {product.iconUrl ? <MemoizeImage source={{ uri: product.iconUrl }} style={styles.productIcon} /> : null}
                <Body4 color="$textColorLight" style={styles.productName}>
                  {product.name}
                </Body4>
                <Body1>{toFaNum(product.count)} عدد</Body1>
              </View>
            ))}
          </View>
        </View>
      ) : null}

      {archiveId ? (
        <TextButton
          icon={<Receipt color="$primary" />}
          onPress={() => router.navigate({ pathname: "/archive/[id]", params: { id: archiveId } })}
          style={styles.receipt}
        >
          رسید ثبت سفارش
        </TextButton>
      ) : null}
    </>
  );
}

/** The sheet outlives the button that opens it: it closes when the order is cancelled. */
function Footer({ id, canWithdraw }: { id: string; canWithdraw: boolean }) {
  // Called whatever canWithdraw says, because hooks must run in the same order on each render. The
  // ref it returns has to reach the sheet below for the handlers to have something to open and
  // close.
  const withdraw = usePhysicalDeliveryWithdraw({ id });
  // The cancel button shows loading both while the summary is pending and while the confirmation
  // is. Without canWithdraw the button just leaves the screen, with the request list as the
  // fallback route for goBackOr.
  return (
    <ScreenFooter>
      {canWithdraw ? (
        <PrimaryButton
          isLoading={withdraw.isSummaryPending || withdraw.isConfirmPending}
          onPress={withdraw.handleOpenWithdraw}
        >
          لغو سفارش
        </PrimaryButton>
      ) : (
        <SecondaryButton onPress={() => goBackOr("/investment/physical-delivery")}>متوجه شدم</SecondaryButton>
      )}
      <PhysicalDeliveryWithdrawSheet
        withdrawSheetRef={withdraw.withdrawSheetRef}
        withdrawSummary={withdraw.withdrawSummary}
        isConfirmPending={withdraw.isConfirmPending}
        onConfirm={withdraw.handleConfirmWithdraw}
        onClose={withdraw.handleCloseWithdrawSheet}
      />
    </ScreenFooter>
  );
}

/**
 * The two lines of the marker each take flex 1, which keeps the dot between them centred at any
 * screen width. The theme colours are why these styles come from a hook and not from a static
 * sheet.
 */
const useStyles = createStyles((theme) => ({
  picture: { width: vs(160), height: vs(160), alignSelf: "center" },
  centered: { textAlign: "center" },
  marker: { flexDirection: "row", alignItems: "center", gap: vs(8), paddingVertical: vs(8) },
  line: { flex: 1, height: 1, backgroundColor: theme.B800 },
  items: {
    gap: vs(12),
    marginTop: vs(16),
    paddingBottom: vs(16),
    borderBottomWidth: 1,
    borderBottomColor: theme.B800,
  },
  products: { gap: vs(8), marginTop: vs(16) },
  box: { gap: vs(8), padding: vs(12), borderRadius: vs(8), backgroundColor: theme.B900 },
  product: { flexDirection: "row", alignItems: "center", gap: vs(8), minHeight: vs(32) },
  productIcon: { width: vs(24), height: vs(24) },
  productName: { flex: 1 },
  receipt: { alignSelf: "flex-start" },
}));

/*
 * Shows the customer's balance of one metal on a card, with a bottom sheet for its approximate
 * value and a refresh button. Card and sheet read the same portfolio query, so one refetch updates
 * both. The row on the card presents the sheet through a ref and the sheet's footer button
 * dismisses it through that ref, so no open or closed state is kept here.
 */
import { useRef } from "react";
import { View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { SecondaryButton } from "@/design/controls/Button";
import { HintAlert } from "@/design/frames/Alert";
import { AnimatedRefreshButton } from "@/design/frames/Balance";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { DetailItem } from "@/design/frames/DetailItem";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { useGetMetalPortfolioQuery } from "@/screens/investment/queries";
import { getCommodityTitle, type PhysicalDeliveryCommodityEnum } from "./commodity";

const LOADING = "در حال دریافت…";
/**
 * Puts the unit only behind a figure that isn't empty: "12" with "g" gives "12 g", while "" gives
 * a bare dash instead of a unit standing alone.
 */
const unknownOr = (figure: string, unit: string) => (figure ? `${figure} ${unit}` : "—");

/** How much of the metal the customer has, for orders to be made from. */
export function PhysicalDeliveryBalance({ commodity }: { commodity: PhysicalDeliveryCommodityEnum }) {
  const styles = useStyles();
  const details = useRef<CommonBottomSheetRef>(null);
  // The query takes lower-case names, unlike the commodity prop. Whatever isn't "SILVER" asks for
  // gold.
  const query = useGetMetalPortfolioQuery(commodity === "SILVER" ? "silver" : "gold");
  const portfolio = query.data;
  const metal = getCommodityTitle(commodity);
  // The loading text takes the place of the figure and its unit together. After loading, a missing
  // portfolio makes the figure fall to the formatter's result for undefined, which is why the card
  // checks hasFailed first.
  const grams = query.isLoading ? LOADING : unknownOr(toFaNum(portfolio?.reminder), "گرم");
  // True only once loading is over and there is still no data. If a refetch fails while an earlier
  // portfolio is held, this stays false and the card goes on showing the known balance; the alert
  // in the sheet, which follows isError, tells of the failure.
  const hasFailed = !query.isLoading && !portfolio;
  // One element is used in both the card and the sheet. React allows this, since an element is
  // only a description of what to render.
  const separator = <View style={styles.separator} />;

  return (
    <OutlinedCard style={styles.card}>
      <DetailItem title={`موجودی ${metal}`} value={hasFailed ? "دریافت نشد" : grams} />
      {separator}
      <Row
        aria-label={`مشاهده جزئیات دارایی ${metal}`}
        onPress={() => details.current?.present()}
        button={<ChevronLeft />}
        style={styles.more}
      >
        <Body4>مشاهده جزئیات دارایی</Body4>
      </Row>
      <CommonBottomSheet
        ref={details}
        enabledContentSize
        title={`جزئیات دارایی ${metal}`}
        footerComponent={(props) => (
          <BottomSheetFooter {...props}>
            <SecondaryButton onPress={() => details.current?.dismiss()} style={styles.button}>
              متوجه شدم
            </SecondaryButton>
          </BottomSheetFooter>
        )}
      >
        <View style={styles.details}>
          <OutlinedCard style={styles.card}>
            <DetailItem
              title={`موجودی ${metal}`}
              titleAction={
                <AnimatedRefreshButton
                  title={`موجودی ${metal}`}
                  color="$textColorLight"
                  isLoading={query.isFetching}
                  onPress={() => void query.refetch()}
                />
              }
              value={grams}
            />
            {separator}
            <DetailItem title="ارزش تقریبی دارایی" value={unknownOr(toFaNum(portfolio?.balance), "ریال")} />
          </OutlinedCard>
          {query.isError ? (
            <HintAlert hint={{ text: "دریافت موجودی انجام نشد. دوباره تلاش کنید.", color: "danger" }} />
          ) : null}
          <HintAlert hint={{ text: `ارزش ریالی دارایی با تغییر قیمت ${metal} تغییر می‌کند.`, color: "info" }} />
        </View>
      </CommonBottomSheet>
    </OutlinedCard>
  );
}

const useStyles = createStyles((theme) => ({
  card: { paddingVertical: vs(12), gap: vs(8) },
  separator: { height: 1, backgroundColor: theme.B800 },
  // The chevron stands under the end of the balance.
  more: { marginEnd: -vs(16) },
  details: { gap: vs(16) },
  button: { alignSelf: "stretch" },
}));

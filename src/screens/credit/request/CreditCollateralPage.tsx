/*
 * Lets the customer build up a pledge by category and shows what the estimate makes of it. The
 * hook supplies the amounts, and the page passes them to the asset sheet when a row is pressed and
 * takes the confirmed ones back through commitCategory. Two more sheets list the selected
 * collateral and explain the maximum amount. The button submits the pledge once the hook allows
 * it.
 */
import { Stack } from "expo-router";
import { useRef } from "react";
import { View } from "react-native";
import { useParams } from "@/core/navigation";
import { useConfig } from "@/core/remote-config";
import { PrimaryButton } from "@/design/controls/Button";
import { HintAlert } from "@/design/frames/Alert";
import { ConfigRowStack } from "@/design/frames/ConfigRows";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import { CreditInfoSheet, type CreditInfoSheetRef } from "@/screens/credit/CreditInfoSheet";
import { CreditPageLayout } from "@/screens/credit/CreditPageLayout";
import { CreditQueryState } from "@/screens/credit/CreditQueryState";
import { parseCreditRouteId } from "@/screens/credit/rules";
import { CollateralAssetSheet, type CollateralAssetSheetRef } from "./CollateralAssetSheet";
import { CollateralCategoryRow } from "./CollateralCategoryRow";
import { CollateralSummaryCard } from "./CollateralSummaryCard";
import { CreditGuideContent } from "./CreditGuideContent";
import { useCreditCollateral } from "./useCreditCollateral";

/** First step of a loan request: what is pledged for it. */
export function CreditCollateralPage() {
  const styles = useStyles();
  const requestId = parseCreditRouteId(useParams().requestId);
  const collateral = useCreditCollateral({ requestId });
  const { form, summary, isEstimating, isBusy } = collateral;
  // The remote config may lack any level of this path, so the guide sheet below has a fallback for
  // its title and leaves out its content without a guide.
  const guide = useConfig()?.credit?.maxAmountGuide;
  // The sheets are opened by calls on these refs, so the page needs no state for which one is
  // open. Before a sheet is mounted its ref is null, and the optional call does nothing.
  const assetSheet = useRef<CollateralAssetSheetRef>(null);
  const selectedSheet = useRef<CreditInfoSheetRef>(null);
  const guideSheet = useRef<CreditInfoSheetRef>(null);
  // The children of the query state are built even when it has no data to show, which is why the
  // form is read with optional access here and below.
  const categories = form?.categories ?? [];
  // The sheets stand beside the query state and not inside it, so whatever it shows in place of
  // its children doesn't unmount them. A pressed row hands over the whole pledge, and the sheet
  // takes what belongs to its category. Each row but the last gets a divider: with three
  // categories, those at 0 and 1. The rows are locked while the page is busy, so that the pledge
  // isn't edited under a running request.
  return (
    <>
      <Stack.Screen options={{ headerTitle: form?.title || "تعیین وثیقه" }} />
      <CreditQueryState query={collateral.formQuery} hasData={Boolean(form)}>
        <CreditPageLayout
          footer={
            <PrimaryButton
              isLoading={isBusy}
              disabled={!isBusy && !collateral.canContinue}
              onPress={() => void collateral.handleSubmit()}
              style={styles.button}
            >
              {form?.submitTitle}
            </PrimaryButton>
          }
        >
          <CollateralSummaryCard
            summary={summary}
            isLoading={isEstimating}
            onSelectedPress={() => selectedSheet.current?.open()}
            onGuidePress={() => guideSheet.current?.open()}
          />
          {form?.description ? <Body2>{form.description}</Body2> : null}
          <LockedWhile busy={isBusy}>
            {categories.map((category, at) => (
              <CollateralCategoryRow
                key={category.key}
                category={category}
                selection={collateral.selectionOf(category)}
                onPress={() => assetSheet.current?.open(category, collateral.amounts)}
                divider={at < categories.length - 1}
              />
            ))}
          </LockedWhile>
          <HintAlert hint={summary?.hint} />
        </CreditPageLayout>
      </CreditQueryState>

      <CollateralAssetSheet ref={assetSheet} requestId={requestId} onConfirm={collateral.commitCategory} />
      <CreditInfoSheet ref={selectedSheet} title="وثیقه‌های انتخاب‌شده">
        <View style={styles.selected}>
          <ConfigRowStack rows={summary?.selected} style={styles.rows} />
        </View>
      </CreditInfoSheet>
      <CreditInfoSheet ref={guideSheet} title={guide?.title ?? ""}>
        {guide ? <CreditGuideContent guide={guide} /> : null}
      </CreditInfoSheet>
    </>
  );
}

const useStyles = createStyles((theme) => ({
  button: { width: "100%" },
  selected: { padding: vs(16), borderRadius: vs(8), backgroundColor: theme.B900 },
  rows: { gap: vs(8) },
}));

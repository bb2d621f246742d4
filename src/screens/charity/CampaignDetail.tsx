/*
 * Loads the campaign that the route names and, once it is there, shows its picture, hints,
 * description and progress above a fixed footer. Whether the state is "ACTIVE" decides two things
 * together: which button the footer holds, and whether the donation sheet is mounted at all. The
 * button and the sheet are siblings, joined only by a ref.
 */
import { Stack } from "expo-router";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { goBackOr, useParams } from "@/core/navigation";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { HintAlert } from "@/design/frames/Alert";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body4 } from "@/design/text";
import type { CampaignDetailRecord } from "./api";
import { CampaignDonateSheet } from "./CampaignDonateSheet";
import { CampaignProgressCard } from "./CampaignProgressCard";
import { useQuickAmounts, useTiksaYariCampaignDetailQuery } from "./queries";

/** One campaign; while it runs, customers can give to it. */
export function CampaignDetail() {
  // Falls back to a string when the route has no id, so the query hook is still called on each
  // render, as hooks must be.
  const { id = "" } = useParams();
  const query = useTiksaYariCampaignDetailQuery(id);
  // The header's options stand outside `OnceLoaded`, so they apply during loading too: the title
  // is blank at first and fills in when the data comes.
  return (
    <>
      <Stack.Screen options={{ headerTitle: query.data?.campaign.title ?? "" }} />
      <OnceLoaded query={query}>{(detail) => <Campaign {...detail} />}</OnceLoaded>
    </>
  );
}

/**
 * A component of its own, so that its hooks run with a loaded record and needn't deal with a
 * missing one. Only `hints` has a default; the other optional fields are checked where they are
 * drawn.
 */
function Campaign({ campaign, hints = [], quickAmounts }: CampaignDetailRecord) {
  // The footer's button calls `present()` through this ref. It is filled only while the sheet is
  // mounted, which is why the call uses `?.`.
  const sheet = useRef<CommonBottomSheetRef>(null);
  const presets = useQuickAmounts(quickAmounts);
  const { id, imageUrl, description, charityName, minDonation, maxDonation } = campaign;
  // Anything but "ACTIVE", a missing state included, counts as not running: the footer then offers
  // the way back, and there is no sheet to open. Keep both uses on this one flag, or the button
  // could be shown with nothing behind it.
  const isActive = campaign.state === "ACTIVE";
  return (
    <>
      <ScrollableYStack>
        {imageUrl ? <MemoizeImage source={imageUrl} contentFit="cover" style={styles.banner} /> : null}
        <View style={styles.content}>
          {hints.map((hint, at) => (
            <HintAlert key={at} hint={hint} />
          ))}
          {description || charityName ? (
            <View style={styles.about}>
              <Body1 isHeading>درباره پویش</Body1>
              <View style={styles.texts}>
                {description ? <Body4>{description}</Body4> : null}
                {charityName ? <Body4>این پویش توسط {charityName} ایجاد شده.</Body4> : null}
              </View>
            </View>
          ) : null}
          <CampaignProgressCard
            goalAmount={campaign.targetAmount}
            progressPercent={campaign.progressPercent}
            raisedAmount={campaign.raisedAmount}
            supportersCount={campaign.contributorsCount}
          />
        </View>
      </ScrollableYStack>
      <ScreenFooter>
        {isActive ? (
          <PrimaryButton onPress={() => sheet.current?.present()}>مشارکت در پویش</PrimaryButton>
        ) : (
          <SecondaryButton onPress={() => goBackOr("/tiksayari")}>متوجه شدم</SecondaryButton>
        )}
      </ScreenFooter>
      {isActive ? (
        <CampaignDonateSheet
          ref={sheet}
          campaignId={id}
          presets={presets}
          minAmount={minDonation}
          maxAmount={maxDonation}
        />
      ) : null}
    </>
  );
}

/**
 * The banner spans the full width, so the page's side padding sits on `content` and not on the
 * scroller.
 */
const styles = StyleSheet.create({
  banner: { width: "100%", height: vs(212) },
  content: { gap: vs(16), paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  about: { gap: vs(4) },
  texts: { gap: vs(16) },
});

import { router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { getErrorState } from "@/core/api/error-state";
import { useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Alert } from "@/design/frames/Alert";
import { CopyableRow } from "@/design/frames/CopyableRow";
import { FlipImage } from "@/design/frames/FlipImage";
import { GeneralLoading } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { XStepper } from "@/design/frames/Stepper";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body2, Body4, Heading2 } from "@/design/text";
import { Pin } from "@/icons/Pin";
import { PostalCode } from "@/icons/PostalCode";
import type { ClientDeliveryStepEnum } from "./api";
import { useCardDeliveryTrackingQuery, useConfirmCardDeliveryTrackingMutation } from "./queries";

const steps = ["ثبت موفق", "آماده سازی", "ارسال کارت", "دریافت کارت"];
const deliverySteps: ClientDeliveryStepEnum[] = ["REGISTERED", "PREPARING", "SENT", "DELIVERED"];
const DEFAULT_PICTURE = `${ASSET_PREFIX}/icons/cards/3-1.jpg`;

/** The bar shows what comes next: a registered order is being prepared. */
function positionOf(step: ClientDeliveryStepEnum): number {
  const at = deliverySteps.indexOf(step);
  return at < 0 ? 0 : at + 2;
}

/** Where the ordered card is on its way to the customer. */
export function TrackingPage() {
  const tracking = useCardDeliveryTrackingQuery();
  const confirmation = useConfirmCardDeliveryTrackingMutation();
  const onePress = useOnePress();
  const nextStep = useNextStep();
  const record = tracking.data?.data.data;

  const confirm = async () => {
    await confirmation.mutateAsync();
    nextStep(() => router.replace({ pathname: "/neobank", params: { sourceType: "CARD" } }));
  };

  const { deliveryStep, cardTemplate, deliveryAddress, postalTrackingCode, statusDescription } = record ?? {};
  const front = cardTemplate?.frontImage || DEFAULT_PICTURE;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "پیگیری ارسال کارت" }} />
      {record ? (
        <ScrollableYStack style={styles.page}>
          <FlipImage
            frontUri={front}
            backUri={cardTemplate?.backImage || front}
            borderRadius={vs(6)}
            style={styles.picture}
          />
          <Heading2 style={styles.title}>{cardTemplate?.title}</Heading2>
          {deliveryStep ? <XStepper steps={steps} active={positionOf(deliveryStep)} hasVerify /> : null}
          {deliveryAddress ? (
            <Row iconLead={<Pin />}>
              <View style={styles.address}>
                <Body1>آدرس تحویل کارت</Body1>
                <Body2>{deliveryAddress.address}</Body2>
                <Body4 color="$textColorLight">کد پستی: {deliveryAddress.postalCode}</Body4>
              </View>
            </Row>
          ) : null}
          {postalTrackingCode ? (
            <View>
              <Row iconLead={<PostalCode />}>
                <Body1>کد رهگیری پست</Body1>
              </Row>
              <CopyableRow value={postalTrackingCode} direction="ltr" />
            </View>
          ) : null}
          {statusDescription ? <Alert variant="info" value={statusDescription} /> : null}
        </ScrollableYStack>
      ) : tracking.isLoading ? (
        <GeneralLoading />
      ) : (
        <View style={styles.center}>
          <RetryErrorState
            message={getErrorState(tracking).errorMessage}
            isRetrying={tracking.isFetching}
            onRetry={() => void tracking.refetch()}
          />
        </View>
      )}
      {deliveryStep === "SENT" ? (
        <ScreenFooter>
          <PrimaryButton
            isLoading={confirmation.isPending || confirmation.isSuccess}
            onPress={() => void onePress(confirm)}
          >
            کارتم را دریافت کردم
          </PrimaryButton>
        </ScreenFooter>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingHorizontal: PAGE_PX },
  picture: { width: vs(81), height: vs(128), alignSelf: "center" },
  title: { textAlign: "center" },
  address: { gap: vs(4) },
  center: { flex: 1, justifyContent: "center" },
});

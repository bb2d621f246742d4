import type { UseBaseQueryResult } from "@tanstack/react-query";
import { router } from "expo-router";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { addPanSpaces } from "@/core/format/numbers";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { Balance, CollapsedBalance } from "@/design/frames/Balance";
import { CopyableRow } from "@/design/frames/CopyableRow";
import { FlipImage } from "@/design/frames/FlipImage";
import type { SheetHeaderLayers } from "@/design/frames/ScreenSheetHeader";
import { isFirstLoad } from "@/design/frames/UntilLoaded";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { Card } from "@/icons/Card";
import { type CardRecord, isCardDisabled, isCardNeedActivation } from "./api";
import { CardStatusBox } from "./CardStatusBox";

type Refresh = Pick<ComponentProps<typeof Balance>, "onRefresh" | "isRefreshing">;

interface CardHeaderContentProps extends Refresh {
  card: CardRecord | undefined;
  /** Once it has succeeded, a customer without a card has none. */
  query: Pick<UseBaseQueryResult, "isSuccess" | "isPending" | "errorUpdateCount">;
  layers: SheetHeaderLayers;
}

/** The card in the header of the account tab. */
export function CardHeaderContent({ card, query, layers, ...refresh }: CardHeaderContentProps) {
  if (!card && !query.isSuccess) {
    return isFirstLoad(query) ? null : (
      <Animated.View {...layers.expandedLayerProps}>
        <FlipImage frontUri={fallbackImage} backUri={fallbackImage} borderRadius={6} style={styles.image} />
        <Balance title="موجودی" value="" currency="ریال" {...refresh} />
      </Animated.View>
    );
  }
  return (
    <>
      {card ? (
        <Animated.View {...layers.collapsedLayerProps}>
          <CollapsedBalance icon={Card} title="موجودی" value={card.balance ?? ""} currency="ریال" {...refresh} />
        </Animated.View>
      ) : null}
      <Animated.View {...layers.expandedLayerProps}>
        {card ? (
          <CardContent value={card} {...refresh} />
        ) : (
          <View style={styles.noCard}>
            <CardStatusBox step="NO_CARD" variant="light" />
          </View>
        )}
      </Animated.View>
    </>
  );
}

const fallbackImage = `${ASSET_PREFIX}/icons/cards/3-1.jpg`;

function CardContent({ value: card, ...refresh }: Refresh & { value: CardRecord }) {
  return (
    <View>
      <FlipImage
        frontUri={card.frontImage || fallbackImage}
        backUri={card.backImage || fallbackImage}
        borderRadius={6}
        style={styles.image}
      />
      {isCardDisabled(card) ? (
        <View style={styles.disabled}>
          <Body1 color="$white">کارت شما غیرفعال است</Body1>
          <PrimaryButton style={styles.activate} onPress={() => router.navigate("/cards/activate")}>
            فعال‌سازی کارت
          </PrimaryButton>
        </View>
      ) : (
        <>
          <Balance title="موجودی" value={card.balance ?? ""} currency="ریال" {...refresh} />
          {isCardNeedActivation(card) ? (
            <CardStatusBox step="ACTIVATE_CARD" variant="light" />
          ) : (
            <View style={styles.rows}>
              <CopyableRow variant="light" title="شماره کارت" value={addPanSpaces(card.cardNumber)} direction="ltr" />
              <View style={styles.halves}>
                <BackgroundRow variant="light" title="انقضا" value={card.expirationDate} style={styles.half} />
                {card.cvv2 ? (
                  <BackgroundRow variant="light" title="CVV2" value={card.cvv2} style={styles.half} />
                ) : null}
              </View>
            </View>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { alignSelf: "center", width: vs(81), height: vs(128) },
  noCard: { paddingTop: vs(88) },
  disabled: { alignItems: "center", gap: vs(16), paddingTop: vs(16) },
  activate: { paddingHorizontal: vs(32) },
  rows: { gap: vs(8) },
  halves: { flexDirection: "row", gap: vs(8) },
  half: { flex: 1 },
});

import { Redirect, Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { asSent } from "@/core/sent-along";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { CARD_PAGE, leaveToCard } from "./leave-to-card";

export interface Outcome {
  title: string;
  text: string;
  /** Name of a page picture. */
  picture: string;
}

interface CardOutcomeProps {
  outcomes: Map<string | undefined, Outcome>;
  /** Which of them it is, as it stands in the address. */
  name: string | undefined;
  hasBack?: boolean;
}

/** Says that something has happened to the card, and leads back to it. Nobody else's link can say so. */
export function CardOutcome({ outcomes, name, hasBack = false }: CardOutcomeProps) {
  const outcome = outcomes.get(asSent(name));
  if (!outcome) return <Redirect href={CARD_PAGE.href} />;
  const { title, text, picture } = outcome;
  return (
    <>
      <Stack.Screen options={{ headerTitle: title, headerBackVisible: hasBack }} />
      <ScrollableYStack style={styles.page}>
        <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/${picture}.svg`} style={styles.picture} />
        <Body1 style={styles.text}>{text}</Body1>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton onPress={() => void leaveToCard()}>متوجه شدم</PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: "center", gap: vs(24), paddingTop: vs(32), paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(128) },
  text: { textAlign: "center" },
});

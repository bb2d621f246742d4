/*
 * Lists the loan types on offer in sections, each with an optional heading and a card per type.
 * The page only lays them out; pressing is left to the cards.
 */
import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Body3 } from "@/design/text";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { CreditTypeCard } from "./CreditTypeCard";
import { useGetCreditTypesQuery } from "./queries";

/** What can be borrowed. */
export function CreditTypesPage() {
  const query = useGetCreditTypesQuery();
  // No answer and an answer without sections both give an empty list. Since hasData tests the
  // length, an empty offer shows the retry state rather than a blank page.
  const sections = query.data?.sections ?? [];
  return (
    <>
      <Stack.Screen options={{ headerTitle: "وام و اعتبار" }} />
      <CreditQueryState query={query} hasData={sections.length > 0}>
        <CreditPageLayout onRefresh={() => query.refetch()} style={styles.sections}>
          {sections.map(({ title, types }, at) => (
            <View key={at} style={styles.section}>
              {title ? (
                <Body3 color="$textColorLight" isHeading>
                  {title}
                </Body3>
              ) : null}
              {types.map((type) => (
                <CreditTypeCard key={type.id} type={type} />
              ))}
            </View>
          ))}
        </CreditPageLayout>
      </CreditQueryState>
    </>
  );
}

/**
 * The larger gap between sections replaces the layout's vs(16), which is used again here within a
 * section.
 */
const styles = StyleSheet.create({ sections: { gap: vs(32) }, section: { gap: vs(16) } });

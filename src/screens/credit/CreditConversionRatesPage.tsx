/*
 * Shows the conversion rates as an accordion with one section per category, under an optional
 * hint. The query's answer supplies the page title, the hint and the categories, while
 * CreditQueryState is told whether there is an answer yet. The footer button goes back, with the
 * credit home as the place to go otherwise.
 */
import { Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { goBackOr } from "@/core/navigation";
import { SecondaryButton } from "@/design/controls/Button";
import { Accordion } from "@/design/frames/Accordion";
import { HintAlert } from "@/design/frames/Alert";
import { CreditConversionRateTable } from "./CreditConversionRateTable";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { useGetCreditConversionRatesQuery } from "./queries";
import { CREDIT_HOME_PATH } from "./rules";

/** How much can be borrowed against each thing that can be pledged. */
export function CreditConversionRatesPage() {
  const query = useGetCreditConversionRatesQuery();
  // The title and sections are worked out on every render, also before the answer is there, so
  // each needs a default: an empty title and no categories.
  const { title = "", hint, categories = [] } = query.data ?? {};
  // The position serves as the section's identity, which keeps two categories with the same title
  // apart.
  const sections = categories.map((category, at) => ({
    value: String(at),
    title: category.title,
    content: <CreditConversionRateTable category={category} />,
  }));
  return (
    <>
      <Stack.Screen options={{ headerTitle: title }} />
      <CreditQueryState query={query} hasData={query.data != null}>
        <CreditPageLayout
          footer={
            <SecondaryButton onPress={() => goBackOr(CREDIT_HOME_PATH)} style={styles.button}>
              متوجه شدم
            </SecondaryButton>
          }
        >
          <HintAlert hint={hint} />
          <Accordion variant="outlined" sections={sections} />
        </CreditPageLayout>
      </CreditQueryState>
    </>
  );
}

const styles = StyleSheet.create({ button: { width: "100%" } });

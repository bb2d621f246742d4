/*
 * Builds the introduction to loans from the credit part of the remote config: an optional picture,
 * the intro content, and a button that navigates to the credit home. CreditQueryState handles
 * loading and failure, so the layout is mounted only when there is a config to show.
 */
import { Stack, useRouter } from "expo-router";
import { StyleSheet } from "react-native";
import { useGetConfigsQuery } from "@/core/remote-config";
import { PrimaryButton } from "@/design/controls/Button";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { CreditIntroContent } from "@/shell/intros/credit";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { CREDIT_HOME_PATH } from "./rules";

/** What loans are about. */
export function CreditIntroPage() {
  const router = useRouter();
  const configs = useGetConfigsQuery();
  // Undefined while the configs load, but also when they arrive without a credit part. The second
  // case ends in the error state with its retry button, not in an empty page.
  const config = configs.data?.credit;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "تسهیلات" }} />
      <CreditQueryState query={configs} hasData={config !== undefined}>
        {config ? (
          <CreditPageLayout
            footer={
              <PrimaryButton onPress={() => router.navigate(CREDIT_HOME_PATH)} style={styles.button}>
                شروع
              </PrimaryButton>
            }
            style={styles.page}
          >
            {config.intro?.imageUrl ? (
              <MemoizeImage source={config.intro.imageUrl} contentFit="contain" style={styles.picture} />
            ) : null}
            <CreditIntroContent config={config} />
          </CreditPageLayout>
        ) : null}
      </CreditQueryState>
    </>
  );
}

/**
 * CreditPageLayout applies the page style after its own, which is why the zero here wins over its
 * side padding.
 */
const styles = StyleSheet.create({
  // The content keeps its own distance from the sides.
  page: { paddingHorizontal: 0 },
  picture: { width: vs(128), height: vs(128), alignSelf: "center" },
  button: { width: "100%" },
});

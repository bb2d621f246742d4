/*
 * Introduces registration before any data is asked for: it lists the steps, links to the terms,
 * and leads on to the identity form or back to login. A referral code in the route's parameters is
 * put into a store on the way, so it outlasts this page's address. The terms open in a sheet over
 * the page, so reading them doesn't leave the flow.
 */
import { Link, router, useFocusEffect } from "expo-router";
import { useCallback, useRef } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { useParams } from "@/core/navigation";
import { useReferralStore } from "@/core/referral-store";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PageTitle } from "@/design/frames/PageTitle";
import { Policies } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2, Body3, Body4, Heading2 } from "@/design/text";
import { Stepper } from "@/screens/open-account/OpenAccountStepper";
import { useGetOpenAccountRulesQuery } from "@/screens/rules/queries";

/** Explains the way to an account before it begins. */
export function RegistrationPage() {
  const { refcode } = useParams();
  // Runs on each focus, not just on mounting, so coming back to this page stores the code again.
  // useCallback keeps the effect the same between renders; a new function each time would run it
  // after every render in focus.
  useFocusEffect(
    useCallback(() => {
      // Without a code in the address, one stored earlier is left alone instead of being cleared.
      if (refcode) useReferralStore.getState().setCode(refcode);
    }, [refcode]),
  );
  return (
    <View style={styles.page}>
      <View style={styles.heading}>
        <PageTitle text={Heading2}>ثبت‌نام در تیکسابانک</PageTitle>
        <Body2>جهت ثبت‌نام و تکمیل مراحل زیر شما به چند دقیقه زمان نیاز خواهید داشت.</Body2>
      </View>
      <ScrollableYStack style={styles.steps}>
        <Stepper direction="vertical" active={1} />
      </ScrollableYStack>
      <Footer />
    </View>
  );
}

/**
 * Going to login uses dismissTo, which returns to a login screen already in the stack instead of
 * piling a second one on top. The start button traces the start and follows its link; the terms
 * are accepted by pressing it, as the line above it says, so there is no checkbox to keep in
 * state.
 */
function Footer() {
  // The sheet opens through this ref and not through state, so presenting it doesn't render the
  // footer again.
  const sheet = useRef<CommonBottomSheetRef>(null);
  // Called with the footer, not within the sheet, so the query outlives the opening and closing of
  // the sheet; OnceLoaded gives the rules to the list when they are there.
  const rules = useGetOpenAccountRulesQuery();
  return (
    <ScreenFooter style={styles.footer}>
      <CommonBottomSheet ref={sheet} title="قوانین و مقررات حساب بانکی" disabledView>
        {({ header }) => (
          <>
            {header}
            <OnceLoaded query={rules}>
              {(payload) => <Policies rules={payload.rules} style={styles.rules} />}
            </OnceLoaded>
          </>
        )}
      </CommonBottomSheet>
      <Pressable role="button" onPress={() => sheet.current?.present()} style={styles.consent}>
        <Body4>با زدن شروع قوانین و مقررات </Body4>
        <Body3 color="$primary">افتتاح حساب </Body3>
        <Body4>و </Body4>
        <Body3 color="$primary">کیف پول </Body3>
        <Body4>را پذیرفته‌اید</Body4>
      </Pressable>
      <Link href="/auth/registration/initialize" asChild>
        <PrimaryButton onPress={() => void traceIt(ADTRACE_EVENTS.tk_signup_started)}>شروع</PrimaryButton>
      </Link>
      <SecondaryButton onPress={() => router.dismissTo("/auth/login")}>ورود به حساب کاربری</SecondaryButton>
    </ScreenFooter>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: vs(16) },
  heading: { paddingHorizontal: PAGE_PX, gap: vs(8) },
  steps: { paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  footer: { gap: vs(16) },
  consent: { flexDirection: "row", flexWrap: "wrap" },
  rules: { paddingStart: PAGE_PX },
});

/*
 * Puts the invitation with the customer's code, the invitation by phone and the history under one
 * header. The page itself loads only the code; the history runs its own query. Until the code is
 * there, the same Invitation is drawn without one, and the phone part is told of the loading.
 */
import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { Caption } from "@/design/text";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { Invitation } from "./Invitation";
import { InviteByPhone } from "./InviteByPhone";
import { InviteHistory } from "./InviteHistory";
import { useGetReferralCodeQuery } from "./queries";

/** Three ways to invite a friend, and who has come. */
export function InvitePage() {
  const query = useGetReferralCodeQuery();
  return (
    <View style={styles.page}>
      <Stack.Screen options={{ headerTitle: "دعوت از دوستان", headerLeft: HelpButton }} />
      <Caption>با دعوت از دوستان خود جایزه بگیرید</Caption>
      <View>
        <OnceLoaded query={query} loader={<Invitation />}>
          {(code) => <Invitation code={code} />}
        </OnceLoaded>
      </View>
      <InviteByPhone isLoading={query.isLoading} />
      <InviteHistory />
    </View>
  );
}

/**
 * Declared outside the page, so that each render hands the header the same function.
 */
const HelpButton = () => <ServiceIntroHeaderButton introKey="referral" />;

const styles = StyleSheet.create({
  page: { flex: 1, gap: vs(16), paddingTop: vs(8), paddingHorizontal: PAGE_PX, paddingBottom: PAGE_PB },
});

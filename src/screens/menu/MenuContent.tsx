import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAuthStore } from "@/core/auth-store";
import { toFaNum } from "@/core/format/numbers";
import { useGetProfileQuery } from "@/core/iam/queries";
import { useGetConfigsQuery } from "@/core/remote-config";
import { StyledLinearGradient } from "@/design/controls/Button";
import { Avatar } from "@/design/frames/Avatar";
import { MenuItem, type MenuItemProps } from "@/design/frames/BottomSheetMenu";
import { ChipButton } from "@/design/frames/ChipButton";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, setBorderRadius, vs } from "@/design/scale";
import { Body1, Body3, Body4, Caption, Heading2Semibold } from "@/design/text";
import { themes } from "@/design/theme";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { Club } from "@/icons/Club";
import { Edit } from "@/icons/Edit";
import { Golden } from "@/icons/Golden";
import { Logout } from "@/icons/Logout";
import { useGetClubWalletsQuery } from "@/screens/wallet/queries";
import { MenuVersionRow } from "./MenuVersionRow";
import { SocialMediaButtons } from "./SocialMediaButtons";

export function MenuContent({ items = [] }: { items?: MenuItemProps[] }) {
  const config = useGetConfigsQuery();
  const signOut = useAuthStore((state) => state.signOut);
  /** Rows that come later would stand where it was, and whoever reaches for one of them would sign out. */
  const [standsApart] = useState(config.data === undefined);
  const signOutRow = (
    <MenuItem
      title="خروج از حساب کاربری"
      icon={Logout}
      iconColor="$primary"
      disableChevron
      action={() => void signOut()}
    />
  );
  return (
    <>
      <ScrollableYStack style={styles.page}>
        <View style={styles.customer}>
          <ProfileRow />
          <ClubCard />
        </View>
        <View>
          <OnceLoaded query={config}>
            {() => items.map((item, at) => <MenuItem key={at} {...item} borderBottom />)}
          </OnceLoaded>
          {standsApart ? null : signOutRow}
        </View>
        <SocialMediaButtons style={styles.social} />
        <MenuVersionRow />
      </ScrollableYStack>
      {standsApart ? signOutRow : null}
    </>
  );
}

function ProfileRow() {
  const { data } = useGetProfileQuery();
  const { firstName = "", lastName } = data?.details ?? {};
  return (
    <Row
      style={styles.profile}
      iconLead={<Avatar defaultIcon={<Golden />} style={styles.avatar} />}
      button={
        <ChipButton icon={<Edit />} onPress={() => router.navigate("/settings/profile")}>
          ویرایش
        </ChipButton>
      }
    >
      <View style={styles.name}>
        {/* Blanks keep the lines' height until the answer comes. */}
        <Heading2Semibold color="$grey10">{`${firstName} ${lastName || " "}`}</Heading2Semibold>
        <Caption color="$grey7">{data?.phone || " "}</Caption>
      </View>
    </Row>
  );
}

function ClubCard() {
  const { data, isLoading } = useGetClubWalletsQuery();
  const points = toFaNum(data?.[0]?.balance) || "-";
  return (
    <StyledLinearGradient
      colors={["#FEEACA", themes.light.C800]}
      start={{ x: 0.5, y: 0 }}
      end={{ x: 0, y: 0 }}
      style={styles.card}
    >
      <Row onPress={() => router.navigate("/club")} style={styles.cardRow} iconLead={<Club />} button={<ChevronLeft />}>
        <Body1 style={styles.cardTitle}>امتیاز تیکسا کلاب</Body1>
        {isLoading ? (
          <AnimatedLoader mode="dark" style={styles.cardLoader} />
        ) : (
          <Body3>
            {points} <Body4 color="$textColorLight">امتیاز</Body4>
          </Body3>
        )}
      </Row>
    </StyledLinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16) },
  customer: { gap: vs(8), paddingHorizontal: PAGE_PX },
  profile: { paddingVertical: vs(16) },
  avatar: { backgroundColor: "#FF8C001A" },
  name: { gap: vs(8), paddingRight: vs(16) },
  card: { height: vs(85), ...setBorderRadius(8) },
  cardRow: { flex: 1 },
  cardTitle: { marginBottom: vs(4) },
  cardLoader: { height: vs(20), alignSelf: "flex-start" },
  social: { gap: vs(24) },
});

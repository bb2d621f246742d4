/*
 * Draws the app's icons on one page under three headings, so their shapes and sizes can be
 * compared by eye. Registry entries and the components in `direct` accept a size and go through
 * `Sizes`, which draws them twice above their name. Entries in `fixed` are finished elements, so
 * they are shown once in the same kind of cell. The larger pictures are written out by hand in
 * half-width boxes, some of them on a dark ground. Nothing here holds state, and the styles come
 * from the theme through `useStyles`.
 */
import type { ComponentType, ReactElement } from "react";
import { View } from "react-native";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ActivationCard } from "@/icons/ActivationCard";
import { AiTabIcon } from "@/icons/AiTabIcon";
import { AlertNotification } from "@/icons/AlertNotification";
import { ArrowDown2 } from "@/icons/ArrowDown2";
import { ArrowUpLeft } from "@/icons/ArrowUpLeft";
import { Ball } from "@/icons/Ball";
import { BankBuilding } from "@/icons/BankBuilding";
import { BankCard } from "@/icons/BankCard";
import { Bill } from "@/icons/Bill";
import { Camera } from "@/icons/Camera";
import { Chat } from "@/icons/Chat";
import { Check } from "@/icons/Check";
import { Check2 } from "@/icons/Check2";
import { ChevronRight } from "@/icons/ChevronRight";
import { Circle } from "@/icons/Circle";
import { Close } from "@/icons/Close";
import { CopySheets } from "@/icons/CopySheets";
import { Danger } from "@/icons/Danger";
import { DocumentPlaceholder } from "@/icons/DocumentPlaceholder";
import { Drop } from "@/icons/Drop";
import { Electricity } from "@/icons/Electricity";
import { FanClubTabIcon } from "@/icons/FanClubTabIcon";
import { FavoriteList } from "@/icons/FavoriteList";
import { FlashLightOff } from "@/icons/FlashLightOff";
import { FlashLightOn } from "@/icons/FlashLightOn";
import { Friendly } from "@/icons/Friendly";
import { Gas } from "@/icons/Gas";
import { GroupTransferCardIllustration } from "@/icons/GroupTransferCardIllustration";
import { HamrahAvval } from "@/icons/HamrahAvval";
import { History } from "@/icons/History";
import { HomeTabIcon } from "@/icons/HomeTabIcon";
import { Info } from "@/icons/Info";
import { Landline } from "@/icons/Landline";
import { Link } from "@/icons/Link";
import { Megaphone } from "@/icons/Megaphone";
import { MerchantsTabIcon } from "@/icons/MerchantsTabIcon";
import { Microphone } from "@/icons/Microphone";
import { Mobile } from "@/icons/Mobile";
import { MoreVertical } from "@/icons/MoreVertical";
import { Mtn } from "@/icons/Mtn";
import { NationalCardBackFrame } from "@/icons/NationalCardBackFrame";
import { NationalCardFrontFrame } from "@/icons/NationalCardFrontFrame";
import { Notification } from "@/icons/Notification";
import { Padlock } from "@/icons/Padlock";
import { PersonEdit } from "@/icons/PersonEdit";
import { PlusTile } from "@/icons/PlusTile";
import { iconRegistry } from "@/icons/registry";
import { Rightel } from "@/icons/Rightel";
import { Signature } from "@/icons/Signature";
import { SignatureFrame } from "@/icons/SignatureFrame";
import { SignPlaceholder } from "@/icons/SignPlaceholder";
import { Star } from "@/icons/Star";
import { TiksaBankLogo } from "@/icons/TiksaBankLogo";
import { UploadSignPlaceholder } from "@/icons/UploadSignPlaceholder";
import { Vip } from "@/icons/Vip";
import { Wallet } from "@/icons/Wallet";

/**
 * The key doubles as the caption under the icon. A component fits here if `size` is enough to draw
 * it, since `Sizes` passes nothing else; one that requires a `color` would fail this type and
 * belongs in `fixed`. `Object.entries` keeps string keys in the order written, so the page follows
 * this list.
 */
const direct: Record<string, ComponentType<{ size?: number }>> = {
  ActivationCard,
  AlertNotification,
  ArrowDown2,
  ArrowUpLeft,
  Ball,
  BankBuilding,
  BankCard,
  Bill,
  Camera,
  Chat,
  Check,
  Check2,
  ChevronRight,
  Circle,
  Close,
  CopySheets,
  Danger,
  Drop,
  Electricity,
  FlashLightOff,
  FlashLightOn,
  Friendly,
  Gas,
  History,
  Info,
  Landline,
  Link,
  Megaphone,
  Microphone,
  Mobile,
  MoreVertical,
  Notification,
  Padlock,
  PlusTile,
  Star,
  TiksaBankLogo,
  Vip,
  Wallet,
};

/**
 * These elements are created once, when the module loads, and can be rendered again because React
 * elements are immutable. Props such as the tab colour must therefore be set here, not in the loop
 * that places them. The caption is the key, so `GroupTransfer` appears under a shorter name than
 * its component has.
 */
const fixed: Record<string, ReactElement> = {
  HomeTabIcon: <HomeTabIcon color="#C81428" />,
  AiTabIcon: <AiTabIcon color="#C81428" />,
  FanClubTabIcon: <FanClubTabIcon color="#C81428" />,
  MerchantsTabIcon: <MerchantsTabIcon color="#C81428" />,
  PersonEdit: <PersonEdit color="#81040B" />,
  HamrahAvval: <HamrahAvval />,
  Mtn: <Mtn />,
  Rightel: <Rightel />,
  Signature: <Signature />,
  GroupTransfer: <GroupTransferCardIllustration />,
};

/**
 * Widths decide the columns: three cells of 33% take 99% of a row, so a fourth wraps, while 50%
 * gives two pictures a row. `pair` has a fixed height of 48, which holds the 40 icon with 8 to
 * spare and keeps captions level across a row.
 */
const useStyles = createStyles((theme) => ({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  cell: { width: "33%", alignItems: "center", gap: 4, paddingVertical: 8 },
  pair: { flexDirection: "row", alignItems: "center", gap: 8, height: 48 },
  picture: { width: "50%", height: 200, padding: 8 },
  dark: { width: "50%", height: 260, padding: 8, backgroundColor: theme.black },
}));

/**
 * The default export is required, because sections.tsx loads this module through `lazy`. The
 * registry is spread into an array to be mapped, so it has to yield name and component pairs.
 * Names serve as React keys within each mapped list, so the same name may appear both in the
 * registry and in `direct`.
 */
export default function IconsGallery() {
  const styles = useStyles();
  return (
    <>
      <Body1>By name from the server</Body1>
      <View style={styles.grid}>
        {[...iconRegistry].map(([name, Icon]) => (
          <Sizes key={name} name={name} Icon={Icon} />
        ))}
      </View>
      <Body1>Imported directly</Body1>
      <View style={styles.grid}>
        {Object.entries(direct).map(([name, Icon]) => (
          <Sizes key={name} name={name} Icon={Icon} />
        ))}
        {Object.entries(fixed).map(([name, picture]) => (
          <View key={name} style={styles.cell}>
            <View style={styles.pair}>{picture}</View>
            <Body4>{name}</Body4>
          </View>
        ))}
      </View>
      <Body1>Illustrations</Body1>
      <View style={styles.grid}>
        <View style={styles.picture}>
          <DocumentPlaceholder />
        </View>
        <View style={styles.picture}>
          <UploadSignPlaceholder />
        </View>
        <View style={styles.picture}>
          <SignPlaceholder />
        </View>
        <View style={styles.picture}>
          <FavoriteList />
        </View>
        <View style={styles.dark}>
          <NationalCardFrontFrame />
        </View>
        <View style={styles.dark}>
          <NationalCardBackFrame />
        </View>
        <View style={styles.dark}>
          <SignatureFrame />
        </View>
      </View>
    </>
  );
}

/**
 * Draws one icon at 24 and at 40 with its name below. The prop is spelled `Icon` with a capital
 * because JSX would read a lowercase tag as a built-in element instead of this variable.
 */
function Sizes({ name, Icon }: { name: string; Icon: ComponentType<{ size?: number }> }) {
  const styles = useStyles();
  return (
    <View style={styles.cell}>
      <View style={styles.pair}>
        <Icon size={24} />
        <Icon size={40} />
      </View>
      <Body4>{name}</Body4>
    </View>
  );
}

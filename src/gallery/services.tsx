/*
 * Shows the home page's service sections: sliders with several banners and with one, a grid of
 * services, and single buttons. Pictures are drawn as inline SVG and the services are built by a
 * small helper, so the layout data needs no server. The page is wrapped in the coming-soon and
 * intro providers, because the buttons in `Sheets` open those sheets through their hooks.
 */
import { StyleSheet, View } from "react-native";
import type { LayoutSection, LayoutService } from "@/core/service-actions";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { Gold } from "@/icons/Gold";
import { Silver } from "@/icons/Silver";
import { ComingSoonProvider, useComingSoon } from "@/shell/coming-soon/ComingSoonProvider";
import { IntroProvider, useIntro } from "@/shell/intros/IntroProvider";
import { ServiceButton } from "@/shell/services/ServiceButton";
import { ServicesRow, ServicesSection } from "@/shell/services/ServicesSection";
import { WebPushBottomSheet } from "@/shell/web-push/WebPushBottomSheet";

/**
 * Encoding is required, not cosmetic. A raw `#` would end the data part of the URL, which would
 * break both the colours and the `url(#g)` reference in the banners.
 */
const drawing = (svg: string) => `data:image/svg+xml;utf8,${encodeURIComponent(svg)}`;
/**
 * One card shape in any colour: `icon("#e3a520")` gives the gold variant.
 */
const icon = (color: string) =>
  drawing(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect x="6" y="11" width="28" height="19" rx="4" fill="${color}"/><rect x="6" y="16" width="28" height="4" fill="#fff" opacity=".7"/></svg>`,
  );
/**
 * The gradient id `g` repeats in every banner without a clash, since each data URL is a document
 * of its own.
 */
const banner = (from: string, to: string) =>
  drawing(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 361 120" preserveAspectRatio="xMidYMid slice"><linearGradient id="g"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><rect width="361" height="120" fill="url(#g)"/><circle cx="60" cy="60" r="70" fill="#fff" opacity=".12"/></svg>`,
  );

/**
 * `rest` is spread last, so it overrides the defaults. `service("soon", …)` ends up with
 * `UNIMPLEMENTED` in place of `IN_APP` but keeps the default icon.
 */
const service = (name: string, persianName: string, rest?: Partial<LayoutService>): LayoutService => ({
  name,
  persianName,
  actionType: "IN_APP",
  iconUrl: icon("#7a4de0"),
  ...rest,
});

/**
 * Mixes action types, so one grid shows ordinary services beside an unimplemented one and one that
 * needs an update.
 */
const grid: LayoutSection = {
  type: "SERVICE_SET",
  headerName: "خدمات",
  height: 40,
  services: [
    service("smart_transfer", "انتقال هوشمند"),
    service("buying_gold", "تیکسا گلد", { iconUrl: icon("#e3a520") }),
    service("soon", "بیمه", { actionType: "UNIMPLEMENTED", comingSoon: true }),
    service("new", "خرید بلیط هواپیما", { actionType: "UPDATE_REQUIRED", iconUrl: icon("#2b9de0") }),
    service("ISSUE_VIP_CARD", "کارت هواداری", { iconUrl: icon("#d0395e") }),
  ],
};

/**
 * The page shows these as a set of three and again as `slices(1, 2)`, which holds the second
 * banner alone.
 */
const slides = [
  service("one", "بنر ۱", {
    imageUrl: banner("#5b2fd0", "#9a6cf5"),
    actionType: "EXTERNAL",
    url: "https://example.com/1",
  }),
  service("two", "بنر ۲", {
    imageUrl: banner("#0a7d63", "#35c29a"),
    actionType: "EXTERNAL",
    url: "https://example.com/2",
  }),
  service("three", "بنر ۳", {
    imageUrl: banner("#c2571a", "#f5a04a"),
    actionType: "EXTERNAL",
    url: "https://example.com/3",
  }),
];

/**
 * A promise that never settles. The button that returns it from `onPress` stays pending for as
 * long as it waits on that result.
 */
const never = new Promise(() => {});

export default function ServicesGallery() {
  return (
    <ComingSoonProvider>
      <IntroProvider>
        <View style={styles.page}>
          <ServicesSection section={{ type: "SLIDER", height: 120, slides }} />
          <ServicesSection section={grid} href="/services" />
          <ServicesSection section={{ type: "SLIDER", height: 120, slides: slides.slice(1, 2) }} />
        </View>
        <ServicesRow>
          <ServiceButton title="با بارگذاری" icon={<Gold size={40} />} onPress={() => never} />
          <ServiceButton title="یک سرویس با نامی بلند" icon={<Silver size={40} />} onPress={() => {}} comingSoon />
        </ServicesRow>
        <Sheets />
        <WebPushBottomSheet />
      </IntroProvider>
    </ComingSoonProvider>
  );
}

/**
 * The negative margin widens the sections by `PAGE_PX` on both sides. Defining this below the
 * component works because it is read at render, after the module has finished loading.
 */
const styles = StyleSheet.create({ page: { marginHorizontal: -PAGE_PX, gap: vs(24) } });

/**
 * A component of its own because the hooks have to run beneath the providers; called in
 * `ServicesGallery`, they would sit outside them. The last intro is opened without
 * `acknowledgeOnly`, unlike the two before it.
 */
function Sheets() {
  const comingSoon = useComingSoon();
  const intro = useIntro();
  return (
    <>
      <PrimaryButton onPress={comingSoon.handleOpen}>به زودی</PrimaryButton>
      <SecondaryButton onPress={() => intro.handleOpen({ key: "buying_gold", acknowledgeOnly: true })}>
        راهنما
      </SecondaryButton>
      <SecondaryButton onPress={() => intro.handleOpen({ key: "credit", acknowledgeOnly: true })}>
        تسهیلات
      </SecondaryButton>
      <SecondaryButton onPress={() => intro.handleOpen({ key: "ISSUE_VIP_CARD" })}>کارت هواداری</SecondaryButton>
    </>
  );
}

import { type Href, Link } from "expo-router";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { LayoutSection } from "@/core/service-actions";
import { ChipButton } from "@/design/frames/ChipButton";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2Semibold } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { BannerSlider } from "./BannerSlider";
import { ServiceButton } from "./ServiceButton";
import { useServices } from "./useServices";

interface ServicesSectionProps {
  section: LayoutSection;
  /** Where "show all" leads. */
  href?: Href;
}

/** One part of a page of services: a grid of tiles or a slider of banners. */
export function ServicesSection({ section, href }: ServicesSectionProps) {
  const { getLinkAction } = useServices();

  if (section.type === "SERVICE_SET") {
    const iconSize = { width: section.height, height: section.height };
    return (
      <ServicesContainer style={styles.page}>
        <ServicesHeader title={section.headerName} linkProps={{ href }} />
        <ServicesRow>
          {section.services?.map((service, index) => (
            <ServiceButton
              key={index}
              title={service.persianName}
              comingSoon={service.comingSoon}
              icon={<MemoizeImage source={service.iconUrl} contentFit="contain" style={iconSize} />}
              onPress={getLinkAction(service)}
            />
          ))}
        </ServicesRow>
      </ServicesContainer>
    );
  }

  if (section.type === "SLIDER" && section.slides?.length) {
    const items = section.slides.map((slide) => ({
      src: slide.imageUrl,
      title: slide.persianName,
      onPress: getLinkAction(slide),
    }));
    return <BannerSlider items={items} height={section.height} px={PAGE_PX} />;
  }

  return null;
}

function ServicesContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.container, style]} />;
}

interface ServicesHeaderProps extends ViewProps {
  title: string;
  linkProps?: { href?: Href };
}

function ServicesHeader({ title, linkProps, style, ...props }: ServicesHeaderProps) {
  return (
    <View {...props} style={[styles.header, style]}>
      <Body2Semibold isHeading>{title}</Body2Semibold>
      {linkProps?.href ? (
        <Link href={linkProps.href} asChild>
          <ChipButton aria-label={`نمایش همه خدمات ${title}`} iconAfter={<ChevronLeft />}>
            نمایش همه
          </ChipButton>
        </Link>
      ) : null}
    </View>
  );
}

export function ServicesRow({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.row, style]} />;
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: PAGE_PX },
  container: { gap: vs(12) },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingBottom: vs(8) },
  row: { flexDirection: "row", flexWrap: "wrap", rowGap: vs(24) },
});

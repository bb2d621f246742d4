import type { ComponentProps, ReactNode } from "react";
import { View } from "react-native";
import type { SummaryItem } from "@/core/summary";
import { IconButton, PrimaryButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Heading2 } from "@/design/text";
import { HintAlert } from "./Alert";
import { BottomSheetFooter } from "./BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetProps } from "./CommonBottomSheet";
import { DetailItem } from "./DetailItem";
import { MemoizeImage } from "./MemoizeImage";
import { Row } from "./Row";

interface SummaryContentProps {
  title?: string;
  description?: string;
  /** Wins over `iconUrl`. */
  icon?: ReactNode;
  iconUrl?: string;
  sections?: SummaryItem[][];
  hint?: ComponentProps<typeof HintAlert>["hint"];
  renderValue?: (item: SummaryItem) => ReactNode;
}

interface SummaryBottomSheetProps extends Omit<CommonBottomSheetProps, "children" | "footerComponent"> {
  /** As the bank words it; `items` are the values above the button. */
  summary?: Omit<SummaryContentProps, "icon" | "renderValue"> & { items?: SummaryItem[] };
  icon?: ReactNode;
  confirmText?: string;
  isConfirming?: boolean;
  onConfirm?: () => void;
  /** Takes the place of the button that confirms. */
  footer?: ReactNode;
}

/** Shows what is about to be paid or ordered; the user confirms with the button at its foot. */
export function SummaryBottomSheet({
  summary: { items, ...content } = {},
  icon,
  confirmText,
  isConfirming,
  onConfirm,
  footer,
  ...sheet
}: SummaryBottomSheetProps) {
  return (
    <CommonBottomSheet
      {...sheet}
      enabledContentSize
      footerComponent={(props) => (
        <BottomSheetFooter {...props} style={{ gap: vs(16) }}>
          <SummaryFooterItems items={items} />
          {footer ?? (
            <PrimaryButton isLoading={isConfirming} onPress={onConfirm} style={{ width: "100%" }}>
              {confirmText}
            </PrimaryButton>
          )}
        </BottomSheetFooter>
      )}
    >
      <SummaryContent {...content} icon={icon} />
    </CommonBottomSheet>
  );
}

export function SummaryContent({
  title,
  description,
  icon,
  iconUrl,
  sections = [],
  hint,
  renderValue,
}: SummaryContentProps) {
  const styles = useStyles();
  return (
    <View style={styles.content}>
      <Row iconLead={icon ?? (iconUrl ? <ServiceImage url={iconUrl} /> : undefined)}>
        {title ? <Heading2>{title}</Heading2> : null}
        {description ? <Body1 color="$textColorLight">{description}</Body1> : null}
      </Row>
      {sections.map((items, section) => (
        <View key={section} style={[styles.section, section < sections.length - 1 && styles.separated]}>
          {items.map((item, at) => (
            <DetailItem
              key={`${section}-${at}`}
              title={item.persianName}
              value={renderValue ? renderValue(item) : item.value}
              unit={item.unit}
            />
          ))}
        </View>
      ))}
      <HintAlert hint={hint} />
    </View>
  );
}

function ServiceImage({ url }: { url: string }) {
  return (
    <IconButton>
      <MemoizeImage source={{ uri: url }} style={{ width: vs(36), height: vs(36) }} />
    </IconButton>
  );
}

/** `pb` is the bottom inner space of each row. */
export function SummaryFooterItems({ items = [], pb }: { items?: SummaryItem[]; pb?: number }) {
  return items.map((item, at) => (
    <DetailItem
      key={at}
      title={item.persianName}
      value={item.value}
      unit={item.unit}
      style={{ width: "100%", marginBottom: at < items.length - 1 ? vs(4) : 0, paddingBottom: pb }}
    />
  ));
}

const useStyles = createStyles((theme) => ({
  content: { gap: vs(16) },
  section: { gap: vs(4) },
  separated: { paddingBottom: vs(4), borderBottomWidth: 1, borderBottomColor: theme.B800 },
}));

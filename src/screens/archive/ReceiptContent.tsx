/*
 * Lays out a receipt from top to bottom: heading, image, hint, status, two blocks of rows, tags
 * and contact footer. The same tree serves the screen and the saved picture. `contentRef` marks
 * what is captured, and `headingOpacity` is handed down to the parts that differ between the two.
 */
import type { RefObject } from "react";
import { View } from "react-native";
import type { SharedValue } from "react-native-reanimated";
import { HintAlert } from "@/design/frames/Alert";
import { ChipButton } from "@/design/frames/ChipButton";
import { DetailItem } from "@/design/frames/DetailItem";
import { PAGE_PX, vs } from "@/design/scale";
import { type Color, createStyles } from "@/design/styles";
import { Body1, Heading1 } from "@/design/text";
import type { ArchiveDetail } from "./api";
import { ArchiveContactFooter } from "./ArchiveContactFooter";
import { PictureOnly } from "./picture-parts";
import { ReceiptImage } from "./ReceiptImage";
import { ReceiptRows } from "./ReceiptRows";

/**
 * The fields that are drawn here; the others of an `ArchiveDetail`, such as `shareText` or
 * `redirectUrl`, have no place in this view.
 */
type Receipt = Pick<ArchiveDetail, "title" | "imageUrl" | "hint" | "statusItem" | "mainItems" | "extraItems" | "tags">;

/**
 * All data is optional, so a caller can show as little as a title and a hint.
 */
export interface ReceiptContentProps extends Partial<Receipt> {
  /**
   * Shown unless the caller passes false.
   */
  showContactFooter?: boolean;
  /** The view that becomes the picture of the receipt. */
  contentRef?: RefObject<View | null>;
  /** Makes the heading a part of the picture only. */
  headingOpacity?: SharedValue<number>;
  /**
   * The two blocks of rows have separate stripe colours, which tells them apart when both are
   * present.
   */
  mainItemsRowBg?: Color;
  extraItemsRowBg?: Color;
  /**
   * Colours the value of the status item; its title keeps the usual look.
   */
  statusColor?: Color;
}

/** A receipt, or any other answer that reads like one; a part without data is left out. */
export function ReceiptContent({
  title,
  imageUrl,
  hint,
  statusItem,
  mainItems,
  extraItems,
  tags,
  showContactFooter = true,
  contentRef,
  headingOpacity,
  mainItemsRowBg = "$B900",
  extraItemsRowBg = "$O900",
  statusColor = "$B600",
}: ReceiptContentProps) {
  const styles = useStyles();
  // `collapsable={false}` keeps the outer view in the native tree. Android may drop a view that
  // does nothing but layout, and the ref would then have nothing to capture. In the status item a
  // blank replaces an empty name or value, so that the line keeps its height. Tags use their
  // position as key, because two may have the same title.
  return (
    <View ref={contentRef} collapsable={false}>
      <View style={styles.paper}>
        {title ? (
          <PictureOnly headingOpacity={headingOpacity}>
            <Heading1 style={styles.heading}>{title}</Heading1>
          </PictureOnly>
        ) : null}
        {imageUrl ? <ReceiptImage source={imageUrl} style={styles.image} /> : null}
        <View style={styles.blocks}>
          <HintAlert hint={hint} />
          {statusItem ? (
            <DetailItem
              title={statusItem.persianName || " "}
              value={<Body1 color={statusColor}>{statusItem.value || " "}</Body1>}
              style={styles.status}
            />
          ) : null}
          <ReceiptRows items={mainItems} background={mainItemsRowBg} headingOpacity={headingOpacity} />
          <ReceiptRows items={extraItems} background={extraItemsRowBg} headingOpacity={headingOpacity} />
          {tags?.length ? (
            <View style={styles.tags}>
              {tags.map((tag, at) => (
                <ChipButton key={at} disabled>
                  {tag.title}
                </ChipButton>
              ))}
            </View>
          ) : null}
          {showContactFooter ? <ArchiveContactFooter /> : null}
        </View>
      </View>
    </View>
  );
}

/**
 * The white of `paper` lies inside the captured view, so the picture gets a background of its own
 * and not the one of the screen behind it.
 */
const useStyles = createStyles((theme) => ({
  paper: { backgroundColor: theme.white },
  heading: { minHeight: vs(56), paddingVertical: vs(16), textAlign: "center" },
  image: { width: vs(128), height: vs(128), alignSelf: "center" },
  blocks: { gap: vs(16), paddingVertical: vs(8), paddingHorizontal: PAGE_PX },
  status: { paddingHorizontal: vs(12) },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: vs(8) },
}));

/*
 * Draws one campaign as a tile that links to its detail page, stacking a picture, a row of texts
 * and a row of badges. Each part depends on its own data and is left out when that is missing, so
 * the column's gap doesn't open around an empty box.
 */
import { View } from "react-native";
import { Badge } from "@/design/frames/Badge";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Row } from "@/design/frames/Row";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import type { CampaignRecord } from "./api";
import { Tile } from "./Tile";

/**
 * Used by the picture's style and by the height below, so that both change together. Unscaled, the
 * card is reckoned at 194 + 80 = 274; it sets no height on itself, so the 80 is only an allowance
 * for what lies under the picture.
 */
const PICTURE_HEIGHT = vs(194);
/** Kept free while cards load. */
export const CAMPAIGN_CARD_HEIGHT = PICTURE_HEIGHT + vs(80);

/** A campaign in a list or a strip; one fills the page's width. */
export function CampaignCard({ campaign }: { campaign: CampaignRecord }) {
  const styles = useStyles();
  // A fixed number, because a horizontally scrolling parent offers no width to fill. With a screen
  // of 390 and a PAGE_PX of 16 it comes to 358.
  const width = useScreenDimensions().width - 2 * PAGE_PX;
  // The default covers an undefined list only, not null.
  const { id, imageUrl, title, charityName, footerItems = [] } = campaign;
  return (
    <Tile
      href={{ pathname: "/tiksayari/campaign/[id]", params: { id } }}
      style={[styles.card, { width }, !imageUrl && styles.withoutPicture]}
    >
      {imageUrl ? <MemoizeImage source={imageUrl} contentFit="cover" style={styles.picture} /> : null}
      {title || charityName ? (
        <Row button={<ChevronLeft color="$textColorLight" />} style={styles.title}>
          {title ? <Body1 numberOfLines={1}>{title}</Body1> : null}
          {charityName ? (
            <Body4 numberOfLines={1} color="$textColorLight">
              {charityName}
            </Body4>
          ) : null}
        </Row>
      ) : null}
      {footerItems.length > 0 ? (
        <View style={styles.badges}>
          {footerItems.map(({ text, color }, at) => (
            <Badge key={at} title={text} variant={color} />
          ))}
        </View>
      ) : null}
    </Tile>
  );
}

/**
 * The picture runs to the card's edges, so `overflow` has to clip it to the rounded corners.
 * Without one, the texts would touch the top border, hence `withoutPicture`.
 */
const useStyles = createStyles((theme) => ({
  card: {
    gap: vs(8),
    paddingBottom: vs(12),
    borderWidth: 1,
    borderColor: theme.B800,
    borderRadius: vs(12),
    backgroundColor: theme.white,
    overflow: "hidden",
  },
  withoutPicture: { paddingTop: vs(12) },
  picture: { width: "100%", height: PICTURE_HEIGHT },
  title: { paddingRight: PAGE_PX },
  badges: { flexDirection: "row", flexWrap: "wrap", gap: vs(8), paddingHorizontal: PAGE_PX },
}));

/*
 * Draws a charity as a small bordered tile, logo above name, that links to the charity's page. The
 * tile's measures are constants, because the height kept free during loading is computed from the
 * same ones.
 */
import { View, type ViewStyle } from "react-native";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import type { CharityRecord } from "./api";
import { Tile } from "./Tile";

const LOGO = vs(40);
/**
 * Counted three times in the height below: as padding above, as padding beneath, and between logo
 * and name. Unscaled that is 3 × 8 + 40 + 24 = 88, the 24 being left for the name.
 */
const GAP = vs(8);
/** Kept free while tiles load. */
export const CHARITY_TILE_HEIGHT = 3 * GAP + LOGO + vs(24);

interface CharityTileProps {
  charity: CharityRecord;
  /**
   * Left to the caller, as a number or a percentage.
   */
  width: ViewStyle["width"];
}

/**
 * The logo's box is drawn even without a picture, so the name keeps its place.
 */
export function CharityTile({ charity: { id, logoUrl, name }, width }: CharityTileProps) {
  const styles = useStyles();
  return (
    <Tile href={{ pathname: "/tiksayari/charity/[id]", params: { id } }} style={[styles.tile, { width }]}>
      <View style={styles.logo}>
        {logoUrl ? <MemoizeImage source={logoUrl} contentFit="contain" style={styles.logo} /> : null}
      </View>
      {name ? <Body2 numberOfLines={1}>{name}</Body2> : null}
    </Tile>
  );
}

const useStyles = createStyles((theme) => ({
  tile: {
    alignItems: "center",
    justifyContent: "center",
    gap: GAP,
    paddingVertical: GAP,
    paddingHorizontal: GAP,
    borderWidth: 1,
    borderColor: theme.B800,
    borderRadius: vs(12),
  },
  logo: { width: LOGO, height: LOGO },
}));

/** Every colour, font and token of the app. Components reach them through `createStyles`. */

const sharedPalette = {
  P100: "#8C0E1C", P200: "#C81428", P300: "#CD2C3E", P400: "#D34353", P500: "#DB6673",
  P600: "#E38993", P700: "#ECADB4", P800: "#F4D0D4", P900: "#F9E7E9",
  C300: "#CD2C3E", C400: "#D34353", C500: "#DB6673", C600: "#E38993", C700: "#ECADB4", C800: "#F4D0D4", C900: "#F9E7E9",
  E100: "#7E0000", E300: "#C02929", E400: "#CC5252", E500: "#D98080", E600: "#E19999", E700: "#E8B2B2", E800: "#F0CCCC", E900: "#F7E5E5",
  O100: "#B26500", O200: "#FF9000", O300: "#FFA229", O400: "#FFB452", O500: "#FFC780", O600: "#FFD399", O700: "#FFDEB2", O800: "#FFE9CC", O900: "#FFF4E5",
  Blue100: "#005AB2", Blue200: "#0080FF", Blue300: "#2994FF", Blue400: "#52A9FF", Blue500: "#80BFFF", Blue600: "#99CCFF", Blue700: "#B2D9FF", Blue800: "#CCE6FF", Blue900: "#E5F2FF",
  G100: "#697E1C", G300: "#A7C04A", G400: "#B8CC6D", G500: "#CBD993", G600: "#D5E1A9", G700: "#DFE8BE", G800: "#EAF0D4", G900: "#F4F7E9",
  B100: "#232323", B200: "#323232", B300: "#414141", B400: "#5F5F5F", B600: "#9B9B9B", B700: "#B9B9B9", B800: "#D7D7D7", B900: "#F5F5F5",
  primary: "#C81428", secondary: "#8C0E1C", error: "#B40000", warning: "#FFA100", success: "#96B428", successLight: "#CBD9AA",
  black: "#000000", textColorPrimary: "#323232", textColorLight: "#7D7D7D", textColorLighter: "#9B9B9B",
};

/**
 * The percent is written straight after `0.`, so it has to have two digits: 10 gives
 * `rgba(0,0,0,0.10)`, but 5 would give 0.5, which is half opaque, and 100 would give 0.100, a
 * tenth.
 */
const overlay = (channel: 0 | 255, percent: number) => `rgba(${channel},${channel},${channel},0.${percent})`;

/** Overlays mirror each other: what darkens the light theme lightens the dark one. */
function overlays(dark: 0 | 255, light: 0 | 255) {
  // With `overlays(0, 255)` `darkAlpha10` is `rgba(0,0,0,0.10)`; with `overlays(255, 0)` the same
  // token is `rgba(255,255,255,0.10)`. `blackAlpha40` takes no notice of the two arguments and
  // stays black in both themes.
  return {
    darkAlpha10: overlay(dark, 10), darkAlpha15: overlay(dark, 15), darkAlpha25: overlay(dark, 25), darkAlpha30: overlay(dark, 30),
    darkAlpha40: overlay(dark, 40), darkAlpha50: overlay(dark, 50), darkAlpha60: overlay(dark, 60),
    lightAlpha10: overlay(light, 10), lightAlpha15: overlay(light, 15), lightAlpha20: overlay(light, 20), lightAlpha25: overlay(light, 25),
    lightAlpha30: overlay(light, 30), lightAlpha40: overlay(light, 40), lightAlpha50: overlay(light, 50), lightAlpha60: overlay(light, 60),
    blackAlpha40: overlay(0, 40),
  };
}

/**
 * The keys written here define `Colors`, so a token added to this theme must be added to the dark
 * one too before the code compiles. A colour that is the same in both themes belongs in
 * `sharedPalette`, which is spread last and so would win over an entry of the same name above it.
 */
const light = {
  primary400: "#4F0207", primary500: "#81040B", primaryNormal: "#B3050F", primary600: "#DE464F", primary700: "#CD5C63",
  primary800: "#D98287", primary900: "#E9B4B7", primary1000: "#F8E6E7", primaryAlpha: "#F9F3F4",
  secondary400: "#2E3038", secondary500: "#5C6170", secondaryNormal: "#898C95", secondary600: "#898C95", secondary700: "#ABAFBA",
  secondary800: "#C7C9D1", secondary900: "#E3E4E8", secondary1000: "#F4F4F6", secondaryBackground: "#F9F9FA",
  success400: "#024F22", successNormal: "#14B859", success700: "#478C64", success800: "#82D9A6", success1000: "#EFFBF4",
  info400: "#02294F", infoNormal: "#0A66C2", info800: "#82ADD9", info1000: "#EFF5FB",
  warning400: "#512E00", warningNormal: "#FF9000", warning800: "#E7B574", warning1000: "#FDF6ED",
  error400: "#510001", errorNormal: "#CC0003", error800: "#D98283", error1000: "#FBEFEF",
  grey1: "#ffffff", grey2: "#fafafa", grey3: "#f5f5f5", grey4: "#f0f0f0", grey5: "#d9d9d9", grey6: "#bfbfbf",
  grey7: "#8c8c8c", grey8: "#595959", grey9: "#595959", grey10: "#434343", grey11: "#000000",
  ...overlays(0, 255),
  background: "#FFFFFF", white: "#ffffff",
  colorTransparent: "transparent",
  color: "#171717", color6: "#e8e8e8", color7: "#e2e2e2", color11: "#6f6f6f", color12: "#171717",
  placeholderColor: "#8f8f8f", borderColor: "#e2e2e2", outlineColor: "#c7c7c7", backgroundHover: "#fafafa", backgroundPress: "#f3f3f3", backgroundFocus: "#f3f3f3",
  ...sharedPalette,
};

/**
 * The values widen to plain strings because `light` isn't declared `as const`. That lets the dark
 * theme give each key another colour while it still has to have the same keys.
 */
export type Colors = typeof light;

/**
 * The `Colors` annotation turns a forgotten or misspelt token into a type error. Many scales run
 * the other way round here: `grey1` is white in the light theme and black in this one, and
 * `primary1000` goes from a pale `#F8E6E7` to a very dark `#360104`. Choose a token by the part it
 * plays and look at both themes, not at one hex value. `white` is the same in both, unlike
 * `background`.
 */
const dark: Colors = {
  primary400: "#F8E6E7", primary500: "#81040B", primaryNormal: "#B3050F", primary600: "#DE464F", primary700: "#CD5C63",
  primary800: "#B3050F", primary900: "#81040B", primary1000: "#360104", primaryAlpha: "#2c1b1d",
  secondary400: "#E3E4E8", secondary500: "#C7C9D1", secondaryNormal: "#ABAFBA", secondary600: "#898C95", secondary700: "#5C6170",
  secondary800: "#2E3038", secondary900: "#2A2A2A", secondary1000: "#121317", secondaryBackground: "#0E0F11",
  success400: "#EFFBF4", successNormal: "#14B859", success700: "#478C64", success800: "#037437", success1000: "#002414",
  info400: "#EFF5FB", infoNormal: "#0A66C2", info800: "#03407C", info1000: "#00101f",
  warning400: "#FDF6ED", warningNormal: "#FF9000", warning800: "#B76B00", warning1000: "#331E00",
  error400: "#FBEFEF", errorNormal: "#fc383a", error800: "#800002", error1000: "#330001",
  grey1: "#000000", grey2: "#1f2021", grey3: "#2e2f31", grey4: "#3d3e40", grey5: "#4c4d4f", grey6: "#5b5c5e",
  grey7: "#6a6b6d", grey8: "#797a7c", grey9: "#88898b", grey10: "#97989a", grey11: "#ffffff",
  ...overlays(255, 0),
  background: "#1f2021", white: "#ffffff",
  colorTransparent: "transparent",
  color: "#ededed", color6: "#343434", color7: "#3e3e3e", color11: "#a0a0a0", color12: "#ededed",
  placeholderColor: "#707070", borderColor: "#3e3e3e", outlineColor: "#505050", backgroundHover: "#28292a", backgroundPress: "#2e2f31", backgroundFocus: "#2e2f31",
  ...sharedPalette,
};

/**
 * `name` sits among the colours, so code that walks over the keys of a theme will meet one value
 * that isn't a colour.
 */
export type Theme = Colors & { name: "light" | "dark" };
/**
 * Taken from `Colors` and not from `Theme`, which keeps `name` from being accepted as a colour.
 */
export type ColorName = keyof Colors;

/**
 * The `Record` demands an entry for each theme name, so a third name in `Theme` won't compile
 * until its colours are here. It doesn't check that an entry's `name` equals its key; keep the two
 * in step by hand.
 */
export const themes: Record<Theme["name"], Theme> = {
  light: { ...light, name: "light" },
  dark: { ...dark, name: "dark" },
};

/** Family names as registered by the root; both cuts draw Latin digits in their Persian form. */
export const fonts = { heading: "YekanBakhSemiBold", body: "YekanBakh" } as const;

/** The few sizes that controls share: heights, the default corner, and the steps between things. */
export const tokens = {
  size: { true: 50, "3.5": 40, "4": 44, "8": 84 },
  radius: { true: 9 },
  space: { "1.5": 4, "3": 13, "5": 24 },
} as const;

/**
 * Holds the same objects that are exported by name above, not copies, so both ways of importing
 * them see the same values.
 */
const uiConfig = { fonts, tokens, themes };
export default uiConfig;

type Rgb = readonly [number, number, number];

const shades: Record<"GOLD" | "SILVER", Record<"iconColor" | "avatarBg", readonly [light: Rgb, dark: Rgb]>> = {
  SILVER: {
    iconColor: [
      [176, 176, 176],
      [72, 72, 72],
    ],
    avatarBg: [
      [245, 245, 245],
      [220, 220, 220],
    ],
  },
  GOLD: {
    iconColor: [
      [255, 224, 130],
      [230, 81, 0],
    ],
    avatarBg: [
      [255, 248, 225],
      [255, 224, 178],
    ],
  },
};

/** The heavier a card, the darker its icon; from 100 grams on it gets no darker. */
export function getWeightIconStyle(weight = 0, commodity?: string) {
  const share = Math.min(100, Math.max(1, weight)) / 100;
  const blend = ([light, dark]: readonly [Rgb, Rgb]) =>
    `rgb(${light.map((channel, at) => Math.round(channel + ((dark[at] ?? 0) - channel) * share)).join(", ")})`;
  const { iconColor, avatarBg } = shades[commodity === "SILVER" ? "SILVER" : "GOLD"];
  return { iconColor: blend(iconColor), avatarBg: blend(avatarBg) };
}

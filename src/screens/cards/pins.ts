/** The first PIN serves at machines and terminals, the second in the web. */
export type Pin = "first" | "second";

interface PinFacts {
  ordinal: string;
  min: number;
  max: number;
}

export const pins: Record<Pin, PinFacts> = {
  first: { ordinal: "اول", min: 4, max: 4 },
  second: { ordinal: "دوم", min: 5, max: 16 },
};

export const toPin = (param: string | undefined): Pin => (param === "first" ? "first" : "second");

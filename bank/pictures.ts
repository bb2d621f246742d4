/*
 * The remote pictures of the app, in one style: a crimson line over a soft spot. The outlines come from Tabler Icons
 * (MIT, see src/icons/LICENSE). The banners beside this file carry their texts as outlines, so that they look alike
 * on machines without a Persian font.
 */

const CRIMSON = "#C81428";
/**
 * The pale ground of the page pictures, and the tiles in the skins.
 */
const SOFT = "#F9E7E9";
/**
 * A shade darker than SOFT, because the page pictures lay it over both white and SOFT, where it
 * still has to show.
 */
const SPOT = "#F4D0D4";

/** Each drawing stands on a 24 × 24 grid. */
const drawings = {
  transfer: "M21 7h-18M18 10l3-3l-3-3M6 20l-3-3l3-3M3 17h18",
  group:
    "M10 13a2 2 0 1 0 4 0a2 2 0 0 0-4 0M8 21v-1a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v1M15 5a2 2 0 1 0 4 0a2 2 0 0 0-4 0M17 10h2a2 2 0 0 1 2 2v1M5 5a2 2 0 1 0 4 0a2 2 0 0 0-4 0M3 13v-1a2 2 0 0 1 2-2h2",
  cards:
    "M3.604 7.197l7.138-3.109a.96 .96 0 0 1 1.27 .527l4.924 11.902a1 1 0 0 1-.514 1.304l-7.137 3.109a.96 .96 0 0 1-1.271-.527l-4.924-11.903a1 1 0 0 1 .514-1.304l0 .001M15 4h1a1 1 0 0 1 1 1v3.5M20 6c.264 .112 .52 .217 .768 .315a1 1 0 0 1 .53 1.311l-2.298 5.374",
  conversion:
    "M3 18a2 2 0 1 0 4 0a2 2 0 1 0-4 0M17 6a2 2 0 1 0 4 0a2 2 0 1 0-4 0M19 8v5a5 5 0 0 1-5 5h-3l3-3m0 6l-3-3M5 16v-5a5 5 0 0 1 5-5h3l-3-3m0 6l3-3",
  bill: "M5 21v-16a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v16l-3-2l-2 2l-2-2l-2 2l-2-2l-3 2m4-14h6m-6 4h6m-2 4h2",
  invoice:
    "M14 3v4a1 1 0 0 0 1 1h4M17 21h-10a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2h7l5 5v11a2 2 0 0 1-2 2M9 7h1M9 13h6M13 17h2",
  sim: "M6 3h8.5l4.5 4.5v12.5a1 1 0 0 1-1 1h-12a1 1 0 0 1-1-1v-16a1 1 0 0 1 1-1M9 11h3v6M15 17v.01M15 14v.01M15 11v.01M9 14v.01M9 17v.01",
  internet:
    "M3 12a9 9 0 1 0 18 0a9 9 0 0 0-18 0M3.6 9h16.8M3.6 15h16.8M11.5 3a17 17 0 0 0 0 18M12.5 3a17 17 0 0 1 0 18",
  gold: "M9 5h6l2 5H7zM5 14h5l2 5H3zM14 14h5l2 5h-9z",
  silver:
    "M9 14c0 1.657 2.686 3 6 3s6-1.343 6-3s-2.686-3-6-3s-6 1.343-6 3M9 14v4c0 1.656 2.686 3 6 3s6-1.344 6-3v-4M3 6c0 1.072 1.144 2.062 3 2.598s4.144 .536 6 0c1.856-.536 3-1.526 3-2.598c0-1.072-1.144-2.062-3-2.598s-4.144-.536-6 0c-1.856 .536-3 1.526-3 2.598M3 6v10c0 .888 .772 1.45 2 2M3 11c0 .888 .772 1.45 2 2",
  fund: "M3 3v18h18M20 18v3M16 16v5M12 13v8M8 16v5M3 11c6 0 5-5 9-5s3 5 9 5",
  loan: "M3 21h18M3 10h18M5 6l7-3l7 3M4 10l0 11M20 10l0 11M8 14l0 3M12 14l0 3M16 14l0 3",
  history: "M12 8l0 4l2 2M3.05 11a9 9 0 1 1 .5 4m-.5 5v-5h5",
  invite: "M8 7a4 4 0 1 0 8 0a4 4 0 0 0-8 0M16 19h6M19 16v6M6 21v-2a4 4 0 0 1 4-4h4",
  charity:
    "M19.5 12.572l-7.5 7.428l-7.5-7.428a5 5 0 1 1 7.5-6.566a5 5 0 1 1 7.5 6.572M12 6l-3.293 3.293a1 1 0 0 0 0 1.414l.543 .543c.69 .69 1.81 .69 2.5 0l1-1a3.182 3.182 0 0 1 4.5 0l2.25 2.25M12.5 15.5l2 2M15 13l2 2",
  club: "M6 9a6 6 0 1 0 12 0a6 6 0 1 0-12 0M12 15l3.4 5.89l1.598-3.233l3.598 .232l-3.4-5.889M6.802 12l-3.4 5.89l3.598-.233l1.598 3.232l3.4-5.889",
  card: "M3 8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3l0-8M3 10h18M7 15h.01M11 15h2",
  wallet:
    "M17 8v-3a1 1 0 0 0-1-1h-10a2 2 0 0 0 0 4h12a1 1 0 0 1 1 1v3m0 4v3a1 1 0 0 1-1 1h-12a2 2 0 0 1-2-2v-12M20 12v4h-4a2 2 0 0 1 0-4h4",
  success: "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0M9 12l2 2l4-4",
  error: "M3 12a9 9 0 1 0 18 0a9 9 0 0 0-18 0M12 8v4M12 16h.01",
  phone: "M6 5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-8a2 2 0 0 1-2-2v-14M11 4h2M12 17v.01",
  landline: "M5 4h4l2 5l-2.5 1.5a11 11 0 0 0 5 5l1.5-2.5l5 2v4a2 2 0 0 1-2 2a16 16 0 0 1-15-15a2 2 0 0 1 2-2",
  water:
    "M7.502 19.423c2.602 2.105 6.395 2.105 8.996 0c2.602-2.105 3.262-5.708 1.566-8.546l-4.89-7.26c-.42-.625-1.287-.803-1.936-.397a1.376 1.376 0 0 0-.41 .397l-4.893 7.26c-1.695 2.838-1.035 6.441 1.567 8.546",
  power: "M13 3l0 7h6l-8 11l0-7h-6l8-11",
  gas: "M12 10.941c2.333-3.308 .167-7.823-1-8.941c0 3.395-2.235 5.299-3.667 6.706c-1.43 1.408-2.333 3.294-2.333 5.588c0 3.704 3.134 6.706 7 6.706c3.866 0 7-3.002 7-6.706c0-1.712-1.232-4.403-2.333-5.588c-2.084 3.353-3.257 3.353-4.667 2.235",
  match:
    "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0M12 7l4.76 3.45l-1.76 5.55h-6l-1.76-5.55l4.76-3.45M12 7v-4m3 13l2.5 3m-.74-8.55l3.74-1.45m-11.44 7.05l-2.56 2.95m.74-8.55l-3.74-1.45",
  chat: "M18 4a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-5l-5 3v-3h-2a3 3 0 0 1-3-3v-8a3 3 0 0 1 3-3h12M9.5 9h.01M14.5 9h.01M9.5 13a3.5 3.5 0 0 0 5 0",
  umbrella: "M4 12a8 8 0 0 1 16 0l-16 0M12 12v6a2 2 0 0 0 4 0",
  car: "M5 17a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M15 17a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M5 17h-2v-6l2 -5h9l4 5h1a2 2 0 0 1 2 2v4h-2m-4 0h-6m-6 -6h15m-6 0v-5",
  plane: "M16 10h4a2 2 0 0 1 0 4h-4l-4 7h-3l2 -7h-4l-2 2h-3l2 -4l-2 -4h3l2 2h4l-2 -7h3l4 7",
  ticket:
    "M15 5l0 2M15 11l0 2M15 17l0 2M5 5h14a2 2 0 0 1 2 2v3a2 2 0 0 0 0 4v3a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-3a2 2 0 0 0 0 -4v-3a2 2 0 0 1 2 -2",
  delivery:
    "M5 17a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M15 17a2 2 0 1 0 4 0a2 2 0 1 0 -4 0M5 17h-2v-4m-1 -8h11v12m-4 0h6m4 0h2v-6h-8m0 -5h5l3 5M3 9l4 0",
};
/**
 * Taken from the keys, so a new entry in drawings can at once be passed to iconUrl, icon and the
 * others, and a misspelt key in namesInApp does not compile.
 */
export type Drawing = keyof typeof drawings;

/** The address of a service's picture, for the records that the bank answers with. */
export const iconUrl = (drawing: Drawing) => `/icons/services/${drawing}.svg`;
/** The address of a page's picture. */
export const illustrationUrl = (drawing: Drawing) => `/icons/pages/${drawing}.svg`;

/** The app asks for some pictures by names of its own. */
const namesInApp: Partial<Record<Drawing, string[]>> = {
  transfer: ["smarttransfer"],
  cards: ["card-to", "card-group-transfer"],
  bill: ["other_bill"],
  power: ["electricity_bill"],
  water: ["water_bill"],
  gas: ["gas_bill"],
  landline: ["phone_bill"],
  phone: ["mobile_bill", "check-mobile"],
  sim: ["sim-charge"],
  internet: ["internet-package"],
  gold: ["buying_gold", "digital-gold-investment"],
  silver: ["digital-silver-investment"],
  fund: ["fund-intro", "funds-investment", "sejam"],
  loan: ["account-creation", "neobank-account"],
  history: ["archive-empty"],
  charity: ["tiksa-yari-empy-state"],
  card: [
    "interactive-card",
    "card-issuance",
    "card-activation",
    "card-to-disabled",
    "change-pass-down",
    "deactive-card",
    "disable-card",
  ],
  success: ["account-created", "success-issue-card"],
  match: ["prediction"],
  chat: ["assistant-conversation"],
};

/** What a picture shows that the app has asked for, such as "wallet.svg". */
export function drawingOf(file: string): Drawing {
  // Cuts off the last extension only: "card-to.svg" becomes "card-to", and a bare "card-to" stays
  // as it is, so callers may pass either.
  const name = file.replace(/\.\w+$/, "");
  // Tries each drawing in the order of the table, by its own key or by one of its names in the
  // app: "electricity_bill" matches no key and ends at power. The first match wins, so a name
  // listed under two drawings gives the earlier one, and an alias must not equal the key of a
  // later drawing. Matching is exact, capitals included.
  const found = (Object.keys(drawings) as Drawing[]).find((one) => one === name || namesInApp[one]?.includes(name));
  // Throws instead of drawing a substitute, which is what lets the test over the screens' sources
  // notice a name that nobody has drawn.
  if (!found) throw new Error(`No picture is called “${name}”. Add the name to namesInApp in bank/pictures.ts.`);
  return found;
}

/**
 * The round caps are needed, not just pretty: dots in the outlines are strokes of almost no
 * length, such as "v.01" in sim, and show only through their caps. The width counts in grid units
 * and grows with the surrounding transform: at the 2.25 of a page picture, 1.5 becomes 3.375.
 * There the 24 units become 54, and 37 on each side centres them in 128.
 */
const line = (drawing: Drawing) =>
  `<path d="${drawings[drawing]}" fill="none" stroke="${CRIMSON}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Callers draw in viewBox units, while the natural size is twice that: an icon on the 24 grid
 * comes out 48 pixels wide, a card of 162 × 256 as 324 × 512. The content is inserted unchanged,
 * so it must be finished markup. The xmlns is required for a browser to show the text as an image
 * of its own.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}">${content}</svg>`;

/** A service's picture. */
export const icon = (drawing: Drawing) => svg(24, 24, `<circle cx="15" cy="15" r="7" fill="${SPOT}"/>${line(drawing)}`);

/** A page's picture; it also stands on coloured headers. */
export const illustration = (drawing: Drawing) =>
  svg(
    128,
    128,
    `<circle cx="64" cy="64" r="60" fill="${SOFT}"/><circle cx="64" cy="64" r="43" fill="#fff"/>
<g fill="${SPOT}"><circle cx="74" cy="74" r="19"/><circle cx="112" cy="30" r="5"/><circle cx="18" cy="96" r="4"/></g>
<circle cx="20" cy="34" r="3" fill="${CRIMSON}"/><g transform="translate(37 37) scale(2.25)">${line(drawing)}</g>`,
  );

/** A look at home in one of the two skins. */
export function skin(name: string) {
  // Any name that does not begin with "fan" gets the red skin; unlike drawingOf, this never
  // refuses a name.
  const isFan = name.startsWith("fan");
  // The bright colour is the top of the header and the dark one its bottom. The red skin's bright
  // tone repeats the value of CRIMSON, so a change of one does not reach the other.
  const [dark, bright] = isFan ? ["#14285A", "#2B55B8"] : ["#8C0E1C", "#C81428"];
  // Called for x = 22, 50 and 78 in rows at y = 92 and 120, which gives six tiles with gaps of 8.
  // The last column ends at 98, as far from the right edge of the screen (108) as the first is
  // from the left (12).
  const tile = (x: number, y: number) => `<rect x="${x}" y="${y}" width="20" height="20" rx="6" fill="${SOFT}"/>`;
  // The halfway line and centre circle of a football pitch, half transparent so that the gradient
  // shows through.
  const pitch = `<g fill="none" stroke="#fff" stroke-width="1.5" opacity=".5"><path d="M12 52h96"/><circle cx="60" cy="52" r="14"/></g>`;
  // Two bars in place of text, both centred on x = 60, the middle of the 120 wide picture.
  const balance = `<g fill="#fff"><rect x="42" y="34" width="36" height="6" rx="3" opacity=".6"/><rect x="32" y="46" width="56" height="9" rx="4.5"/></g>`;
  // Later shapes cover earlier ones, so the order matters: the white sheet from y = 70 hides the
  // foot of the header, and the line drawing comes after the tiles. Its scale of .83 makes 24
  // units about 20, the size of the one tile it sits on. The gradient's id "g" is used by cardFace
  // too, which works while each picture is a document of its own; put inline on one page, they
  // would clash.
  return svg(
    120,
    162,
    `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${bright}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>
<rect x="11" y="3" width="98" height="156" rx="14" fill="#fff" stroke="#D7D7D7" stroke-width="2"/>
<path fill="url(#g)" d="M12 17a13 13 0 0 1 13-13h70a13 13 0 0 1 13 13v63H12z"/>${isFan ? pitch : balance}
<path fill="#fff" d="M12 82v-4a8 8 0 0 1 8-8h80a8 8 0 0 1 8 8v4z"/>
<rect x="64" y="80" width="34" height="5" rx="2.5" fill="#B9B9B9"/>${[22, 50, 78].map((x) => tile(x, 92) + tile(x, 120)).join("")}
<g transform="translate(${isFan ? 78 : 22} 92) scale(.83)">${line(isFan ? "match" : "wallet")}</g>`,
  );
}

/**
 * A filled shape, so it does not go through line, which draws strokes. Both card sides only shift
 * it and never scale it, so its size lies in these coordinates: x runs from 9 to 39, which the
 * shift of 12 on the front turns into 21 to 51.
 */
const LOGO =
  "M9 23.8a3.3 3.3 0 0 1 6.6 0v2.7a8.4 8.4 0 0 0 16.8 0v-2.7a3.3 3.3 0 0 1 6.6 0v2.7a15 15 0 0 1-30 0Zm7.98-16.38a1.3 1.3 0 0 1 1.84 0l4.26 4.26a1.3 1.3 0 0 1 0 1.84l-4.26 4.26a1.3 1.3 0 0 1-1.84 0l-4.26-4.26a1.3 1.3 0 0 1 0-1.84Zm12.2 0a1.3 1.3 0 0 1 1.84 0l4.26 4.26a1.3 1.3 0 0 1 0 1.84l-4.26 4.26a1.3 1.3 0 0 1-1.84 0l-4.26-4.26a1.3 1.3 0 0 1 0-1.84Z";

/** The colours of the card designs, from one corner to the other. */
const cardColours = new Map([
  ["crimson", ["#3A0A12", "#8C0E1C", "#D8243A"]],
  ["night", ["#0B1430", "#1E3A78", "#4B7BD1"]],
  ["forest", ["#06281F", "#0F5C46", "#3FA67F"]],
  ["sunset", ["#4A1233", "#B23A48", "#F0A04B"]],
  ["black", ["#0B0B0D", "#26262B", "#55555F"]],
  ["golden", ["#5C4210", "#B98A2B", "#F0D48A"]],
  ["steel", ["#3A424C", "#7C8894", "#CBD3DA"]],
]);

/** A bank card, upright; `name` is its side and its design: "front-night". */
export function cardFace(name: string) {
  // "front-night.svg" gives the side "front" and the design "night". Without a hyphen the design
  // is empty, and parts after a second hyphen are dropped, so the name of a design cannot contain
  // one.
  const [side, design = ""] = name.replace(/\.\w+$/, "").split("-");
  // An unknown or empty design is drawn in crimson. The empty list is there for the type checker,
  // since Map.get may return undefined; it is not reached as long as the map has "crimson".
  const [dark, middle, light] = cardColours.get(design) ?? cardColours.get("crimson") ?? [];
  // The ground of both sides: dark at the top left, light at the bottom right, with the middle
  // tone just past halfway. The rings share the centre 150, 230 and run over the edge, where the
  // viewBox cuts them off.
  const surface = `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${dark}"/><stop offset=".55" stop-color="${middle}"/><stop offset="1" stop-color="${light}"/></linearGradient></defs>
<path fill="url(#g)" d="M0 0h162v256H0z"/><g fill="none" stroke="#fff" opacity=".14"><circle cx="150" cy="230" r="60"/><circle cx="150" cy="230" r="90"/><circle cx="150" cy="230" r="120"/><circle cx="150" cy="230" r="150"/></g>`;
  // The chip spans y = 104 to 154, and the three waves beside it are 16, 26 and 36 high. All are
  // centred on y = 129, so moving the chip means moving the waves as well.
  const front = `<path fill="#fff" transform="translate(12 12)" d="${LOGO}"/>
<rect x="100" y="104" width="40" height="50" rx="7" fill="#F3CE7A"/><path d="M100 121h13v16h-13M140 121h-13v16h13M113 104v17M127 104v17M113 137v17M127 137v17" fill="none" stroke="#A87A1F" stroke-width="1.5"/>
<g fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".85"><path d="M78 121q6 8 0 16M68 116q10 13 0 26M58 111q14 18 0 36"/></g>`;
  // As the card stands upright, the magnetic stripe runs down its full height of 256, with the
  // signature panel to its left.
  const back = `<path fill="#1C0508" d="M112 0h28v256h-28z"/><path fill="#fff" opacity=".9" d="M62 24h30v150H62z"/><path stroke="#D7D7D7" stroke-width="2" d="M70 32v134M77 32v134M84 32v134"/>
<path fill="#fff" opacity=".8" transform="translate(12 196)" d="${LOGO}"/>`;
  // The surface goes first, or it would cover the rest. Only "back" gives the back; any other
  // side, even a misspelt one, gives the front.
  return svg(162, 256, surface + (side === "back" ? back : front));
}

/** Where the serial stands on the back of a national card. */
export const nationalCardBack = () =>
  svg(
    312,
    200,
    `<rect x="6" y="6" width="300" height="188" rx="14" fill="#EAF1F6" stroke="#A9BCC9" stroke-width="2"/>
<rect x="20" y="20" width="104" height="26" rx="6" fill="#fff" stroke="${CRIMSON}" stroke-width="3"/>
<path d="M30 33h10M44 33h10M58 33h10M72 33h10M86 33h10M100 33h10" stroke="#33414B" stroke-width="5"/>
<g fill="#C9D8E2"><rect x="176" y="24" width="112" height="10" rx="5"/><rect x="206" y="44" width="82" height="10" rx="5"/>
<rect x="24" y="70" width="60" height="48" rx="8" fill="#D9B765"/></g>
<path d="M24 150h264M24 164h264M24 178h210" stroke="#7E93A2" stroke-width="6" stroke-dasharray="9 4"/>`,
  );

/** The remote pictures of the app: simple two-tone drawings of our own, by name. */

const LINE = 'fill="none" stroke="#C81428" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"';
const TINT = 'fill="#F4D0D4"';

/** Each drawing stands in a 48 × 48 box: first what is tinted, then what is drawn. */
const drawings = new Map<string, [tint: string, line: string]>([
  ["transfer", ["M8 16h28v8H8z", "M10 18h26l-7-7M38 30H12l7 7"]],
  ["bill", ["M12 8h24v12H12z", "M12 7h24v34l-6-4-6 4-6-4-6 4zM18 17h12M18 25h8"]],
  ["sim", ["M18 24h12v10H18z", "M14 6h14l8 8v28H14zM18 24h12v10H18zM24 24v10"]],
  ["internet", ["M24 8a16 16 0 0 1 0 32z", "M24 8a16 16 0 1 0 0 32 16 16 0 0 0 0-32zM8 24h32M24 8c-9 9-9 23 0 32 9-9 9-23 0-32z"]],
  ["gold", ["M14 14h20l4 10H10z", "M16 12h16l4 11H12zM7 27h14l3 10H4zM27 27h14l3 10H24z"]],
  ["silver", ["M24 10a14 14 0 0 1 0 28z", "M24 10a14 14 0 1 0 0 28 14 14 0 0 0 0-28zM24 17v14M20 20h6a3 3 0 0 1 0 7h-4"]],
  ["fund", ["M8 30h8v10H8zM28 18h8v22h-8z", "M8 30v10h8V30zM20 24v16h8V24zM32 14v26h8V14zM8 20l10-8 8 4 12-10"]],
  ["loan", ["M8 18h32v6H8z", "M6 18 24 8l18 10zM10 24v12M20 24v12M28 24v12M38 24v12M6 40h36"]],
  ["card", ["M6 18h36v6H6z", "M6 12h36v24H6zM6 20h36M12 29h8"]],
  ["conversion", ["M8 10h14v12H8z", "M8 10h14v12H8zM26 26h14v12H26zM30 12h8v8M18 36h-8v-8"]],
  ["charity", ["M24 24c-8-6-12-9-12-14a6 6 0 0 1 12-2 6 6 0 0 1 12 2c0 5-4 8-12 14z", "M24 24c-8-6-12-9-12-14a6 6 0 0 1 12-2 6 6 0 0 1 12 2c0 5-4 8-12 14zM8 32h8l6 4h8M8 42h18l14-8"]],
  ["invite", ["M18 8a7 7 0 1 1 0 14 7 7 0 0 1 0-14z", "M18 8a7 7 0 1 1 0 14 7 7 0 0 1 0-14zM6 40c0-8 5-13 12-13s12 5 12 13M36 16v12M30 22h12"]],
  ["club", ["M24 8l5 10 11 2-8 8 2 11-10-5z", "m24 7 5 11 12 1-9 8 3 12-11-6-11 6 3-12-9-8 12-1z"]],
  ["wallet", ["M28 22h14v9H28z", "M8 14h30v26H8zM8 14l22-7v7M28 22h14v9H28z"]],
  ["success", ["M24 8a16 16 0 0 1 0 32z", "M24 8a16 16 0 1 0 0 32 16 16 0 0 0 0-32zM17 24l5 5 10-10"]],
  ["error", ["M24 8a16 16 0 0 1 0 32z", "M24 8a16 16 0 1 0 0 32 16 16 0 0 0 0-32zM24 16v10M24 32v.1"]],
  ["phone", ["M16 8h16v26H16z", "M14 6h20v36H14zM22 37h4"]],
  ["star", ["M24 8a16 16 0 0 1 0 32z", "M24 6v8M24 34v8M6 24h8M34 24h8M24 18a6 6 0 1 0 0 12 6 6 0 0 0 0-12z"]],
]);

const meanings: [RegExp, string][] = [
  [/transfer|card_to|kart|group/, "transfer"],
  [/bill|water|gas|electric|archive|receipt|history/, "bill"],
  [/sim|charge/, "sim"],
  [/internet|package|web|network/, "internet"],
  [/gold/, "gold"],
  [/silver/, "silver"],
  [/fund|invest|profit/, "fund"],
  [/credit|loan/, "loan"],
  [/card/, "card"],
  [/conver|identifier/, "conversion"],
  [/charity|yari/, "charity"],
  [/invite|referral/, "invite"],
  [/club|league|match|prediction|star/, "club"],
  [/wallet/, "wallet"],
  [/success|done/, "success"],
  [/error|retry|fail|not-found/, "error"],
  [/phone|update|app|push/, "phone"],
];

function drawingOf(name: string): [string, string] {
  const meaning = drawings.has(name) ? name : (meanings.find(([words]) => words.test(name))?.[1] ?? "star");
  return drawings.get(meaning) ?? ["", ""];
}

export function picture(name: string): string {
  const [tint, line] = drawingOf(name);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 48 48"><path ${TINT} d="${tint}"/><path ${LINE} d="${line}"/></svg>`;
}

/** A wide banner: a gradient, a large drawing at the left, a line of text at the right. */
export function banner(name: string, title: string, from: string, to: string): string {
  const [, line] = drawingOf(name);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="722" height="280" viewBox="0 0 361 140">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="361" height="140" fill="url(#g)"/><circle cx="40" cy="130" r="90" fill="#fff" opacity=".08"/><circle cx="90" cy="20" r="50" fill="#fff" opacity=".08"/>
<g transform="translate(28 34) scale(1.5)"><path d="${line}" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></g>
<text x="337" y="78" direction="rtl" text-anchor="start" font-family="YekanBakhSemiBold, Vazirmatn, Tahoma, sans-serif" font-weight="600" font-size="17" fill="#fff">${title}</text></svg>`;
}

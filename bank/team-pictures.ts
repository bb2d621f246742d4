/** The teams' colours, and how their shields wear them. */
const crests = new Map<string, [body: string, band: string, pattern: keyof typeof patterns]>([
  ["کوروانتیس", ["#14285A", "#F3CE7A", "sash"]],
  ["ستاره شرق", ["#C81428", "#FFFFFF", "stripes"]],
  ["آذرخش البرز", ["#F2B705", "#1B1B1F", "sash"]],
  ["موج آبی خزر", ["#1F6FC2", "#A8DDF5", "hoops"]],
  ["توفان کویر", ["#C46A1E", "#FBE3B9", "half"]],
  ["سپیدار مهرگان", ["#1E7A4B", "#FFFFFF", "stripes"]],
  ["باشگاه فرهنگی ورزشی آفتابگردان دشت شمالی", ["#F5C518", "#3E7A2A", "half"]],
  ["پولادمردان سپند", ["#4A5560", "#D5DDE3", "hoops"]],
  ["یوزهای توران", ["#E8A33D", "#4A2B12", "stripes"]],
  ["کهکشان پارسه", ["#4B2A8C", "#E36FB5", "sash"]],
  ["دلفین هرمزان", ["#12908E", "#FFFFFF", "half"]],
  ["سروش دماوند", ["#FFFFFF", "#2B55B8", "hoops"]],
  ["آتشبان ری", ["#8C0E1C", "#F2903B", "half"]],
]);

const patterns = {
  stripes: "M7 0h4v24H7zM15 0h4v24h-4z",
  hoops: "M0 6h24v4H0zM0 14h24v4H0z",
  sash: "M0 14L18 0h6v3L0 21z",
  half: "M12 0h12v24H12z",
};

const SHIELD = "M12 1c3 2 6 2.5 9.5 2.5V12c0 6-4 9-9.5 11C6.5 21 2.5 18 2.5 12V3.5C6 3.5 9 3 12 1z";
const CUP =
  "M8 5h8v1.5h2.5c0 3.5-1 5-3.200 5.300A4.5 4.5 0 0 1 13 13.700V16h2.5v2h-7v-2H11v-2.300a4.5 4.5 0 0 1-2.300-1.900C6.5 11.5 5.5 10 5.5 6.5H8zm0 3H7c.2 1.200.5 1.800 1.200 2zm8 0v2c.7-.2 1-.8 1.200-2z";
const cupColours = ["#C81428", "#14285A", "#1E7A4B"];

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" width="96" height="96">${content}</svg>`;

/** Names a team's crest; a team without one has none yet. */
export function crestOf(team: string): string | undefined {
  const at = [...crests.keys()].indexOf(team);
  return at < 0 ? undefined : String(at);
}

/** The crest of a team, for names like "3.svg", or the sign of a league: "league-1.svg". */
export function teamPicture(name: string): string | undefined {
  const league = /^league-(\d)\.svg$/.exec(name)?.[1];
  const cup = league && cupColours[Number(league) - 1];
  if (cup) return svg(`<circle cx="12" cy="12" r="12" fill="${cup}"/><path fill="#FFE08A" d="${CUP}"/>`);
  const crest = [...crests.values()][Number(/^(\d+)\.svg$/.exec(name)?.[1])];
  if (!crest) return undefined;
  const [body, band, pattern] = crest;
  return svg(`<clipPath id="s"><path d="${SHIELD}"/></clipPath>
<g clip-path="url(#s)"><path fill="${body}" d="M0 0h24v24H0z"/><path fill="${band}" d="${patterns[pattern]}"/></g>
<path d="${SHIELD}" fill="none" stroke="#33414B" stroke-width="1"/>`);
}

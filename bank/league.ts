import { DAY_MS } from "./days";

const MINUTE_MS = 60_000;
const WEEK_MS = 7 * DAY_MS;
/** Matches are short here, so that whoever watches one soon sees a goal. */
const MATCH_MS = 10 * MINUTE_MS;
const FIRST_GOAL_MS = MINUTE_MS;
const BETWEEN_GOALS_MS = 2 * MINUTE_MS;

/** The fans' own. */
export const CLUB = "کوروانتیس";
/** In the league that is on, the last one is always the one that plays. */
const stars = [
  "ستاره شرق",
  "آذرخش البرز",
  "موج آبی خزر",
  "توفان کویر",
  "سپیدار مهرگان",
  "باشگاه فرهنگی ورزشی آفتابگردان دشت شمالی",
  "پولادمردان سپند",
  "نسیم کارون",
  "یوزهای توران",
  "کهکشان پارسه",
  "دلفین هرمزان",
  "سروش دماوند",
  "آتشبان ری",
  CLUB,
];

interface Group {
  name: string;
  teams: string[];
}

interface League {
  id: string;
  name: string;
  groups: Group[];
  rounds: number;
  /** Rounds that lie behind when the bank opens. */
  played: number;
  isOn?: boolean;
}

const leagues: League[] = [
  { id: "1", name: "لیگ برتر", groups: [{ name: "", teams: stars }], rounds: 26, played: 6, isOn: true },
  {
    id: "2",
    name: "جام مهتاب",
    groups: [
      { name: "گروه الف", teams: [...stars.slice(0, 3), CLUB] },
      { name: "گروه ب", teams: stars.slice(3, 7) },
    ],
    rounds: 3,
    played: 3,
  },
  { id: "3", name: "لیگ نوجوانان", groups: [{ name: "", teams: stars.slice(4, 12) }], rounds: 7, played: 0 },
];

export interface Game {
  id: number;
  round: number;
  home: string;
  away: string;
  score: [home: number, away: number];
  state: "ONGOING" | "FINISHED" | "CANCELLED" | "TO_COME";
  kickOff: number;
}

/** Always the same number below `sides` for the same seed. */
const roll = (seed: number, sides: number) => Math.floor(((Math.abs(Math.sin(seed)) * 9973) % 1) * sides);

/** Who meets whom: all but the last team move on by one place each round. */
function pairing({ teams }: Group, round: number, place: number): [home: string, away: string] {
  const circle = teams.length - 1;
  const one = teams[place === 0 ? circle : (round + place) % circle] ?? "";
  const other = teams[(round + circle - place) % circle] ?? "";
  return (round + place) % 2 ? [one, other] : [other, one];
}

/** Five, seven or nine o'clock in Tehran. */
const evening = (moment: number, place: number) => new Date(moment).setUTCHours(13 + (place % 3) * 2, 30, 0, 0);

/** Football of invented teams. */
export class Leagues {
  readonly all = leagues;
  /** Moved back, it lets time pass. */
  startedAt = Date.now();

  /** The games of a group up to those of the next two rounds. */
  games(league: League, group: Group): Game[] {
    const { rounds, played, isOn } = league;
    // After its last round the season goes back to where it stood.
    const elapsed = isOn ? (Date.now() - this.startedAt) % ((rounds - played) * MATCH_MS) : 0;
    const start = Date.now() - elapsed;
    const current = isOn ? played + Math.floor(elapsed / MATCH_MS) : played - 1;

    const gameOf = (round: number, place: number): Game => {
      const id = Number(league.id) * 10_000 + league.groups.indexOf(group) * 1000 + round * 10 + place;
      const [home, away] = pairing(group, round, place);
      const isOngoing = isOn && round === current && place === 0;
      const weeks = round < played ? round - played : Math.max(round - current, 0);
      const isPlayedHere = isOn && weeks === 0 && place === 0;

      const minutes = isOngoing ? elapsed % MATCH_MS : MATCH_MS;
      const goals = place === 0 ? Math.ceil((minutes - FIRST_GOAL_MS) / BETWEEN_GOALS_MS) : roll(id, 5);
      const ofHome = Array.from({ length: goals }, (_, at) => roll(id * 10 + at, 2)).filter(Boolean).length;
      return {
        id,
        round,
        home,
        away,
        score: [ofHome, goals - ofHome],
        state: isOngoing ? "ONGOING" : round > current ? "TO_COME" : id % 17 === 0 ? "CANCELLED" : "FINISHED",
        kickOff: isPlayedHere ? start + (round - played) * MATCH_MS : evening(start + weeks * WEEK_MS - DAY_MS, place),
      };
    };
    return Array.from({ length: Math.min(current + 3, rounds) }, (_, round) =>
      group.teams.slice(group.teams.length / 2).map((__, place) => gameOf(round, place)),
    ).flat();
  }
}

/** One line for each team, the best first. */
export function standingsOf({ teams }: Group, games: Game[]) {
  const lines = new Map(teams.map((name) => [name, { name, played: 0, difference: 0, points: 0 }]));
  for (const { home, away, score, state } of games) {
    if (state !== "FINISHED") continue;
    for (const [name, difference] of [
      [home, score[0] - score[1]],
      [away, score[1] - score[0]],
    ] as const) {
      const line = lines.get(name);
      if (!line) continue;
      line.played += 1;
      line.difference += difference;
      line.points += difference > 0 ? 3 : difference === 0 ? 1 : 0;
    }
  }
  return [...lines.values()].sort((a, b) => b.points - a.points || b.difference - a.difference);
}

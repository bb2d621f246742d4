/*
 * Serves the football pages: the leagues, their tables, their fixtures and the scores of chosen
 * games. Games are read from the bank's leagues for one league and group at a time, then either
 * reshaped by fixtureOf or counted into a table by standingsOf. The routes for a single league
 * resolve it through find first, so an unknown id is refused with 404 before anything is computed.
 */
import type * as api from "@/screens/league/api";
import type { Bank } from "../bank";
import { Refusal, type Router } from "../http";
import { CLUB, type Game, standingsOf } from "../league";
import { crestOf } from "../team-pictures";

const LIVE_SCORE = "/gw/v1/fanclub/livescore";

/**
 * Without a crest the falsy result itself becomes imagePath, so no path to a nonexistent icon is
 * built.
 */
const team = (name: string) => {
  const crest = crestOf(name);
  return { name, imagePath: crest && `/icons/teams/${crest}.svg` };
};

/**
 * A game still to come leaves all three flags false.
 */
const fixtureOf = ({ id, home, away, score, state, kickOff }: Game): api.FixtureRecord => ({
  id,
  home: team(home),
  away: team(away),
  homeScore: String(score[0]),
  awayScore: String(score[1]),
  ongoing: state === "ONGOING",
  finished: state === "FINISHED",
  cancelled: state === "CANCELLED",
  utcTime: new Date(kickOff).toISOString(),
});

/** Football for the fans. */
export function league(router: Router, { leagues }: Bank) {
  const find = (query: URLSearchParams) => {
    const found = leagues.all.find(({ id }) => id === query.get("id"));
    if (!found) throw new Refusal("این لیگ پیدا نشد.", 404, "LEAGUE_NOT_FOUND");
    return found;
  };

  router.on<typeof api.getLeagues>(
    "GET",
    `${LIVE_SCORE}/leagues`,
    ({ customer }) =>
      customer && leagues.all.map(({ id, name }) => ({ id, name, imagePath: `/icons/teams/league-${id}.svg` })),
  );

  router.on<typeof api.getLeagueStanding>("GET", `${LIVE_SCORE}/league/standings`, ({ customer, query }) => {
    const found = find(query);
    return (
      customer && {
        tables: found.groups.map((group) => {
          const games = leagues.games(found, group);
          // With no finished game Math.max gets no arguments and gives -Infinity, so no round
          // counts as earlier.
          const lastRound = Math.max(...games.filter(({ state }) => state === "FINISHED").map(({ round }) => round));
          // The order before the last finished round, to show movement. A team that was third
          // (index 2) and is now first (index 0) gets a differenceToLast of 2; a negative number
          // means it fell.
          const before = standingsOf(
            group,
            games.filter(({ round }) => round < lastRound),
          ).map(({ name }) => name);
          return {
            round: group.name,
            table: standingsOf(group, games).map(({ name, played, difference, points }, at) => ({
              idx: at + 1,
              differenceToLast: before.indexOf(name) - at,
              team: { ...team(name), isHighlighted: name === CLUB },
              played,
              goalConDiff: difference,
              pts: points,
            })),
          };
        }),
      }
    );
  });

  router.on<typeof api.getLeagueFixture>("GET", `${LIVE_SCORE}/league/fixture`, ({ customer, query }) => {
    const found = find(query);
    // Sorted once by kick-off; filtering keeps that order, so only the past games need reversing
    // to put the latest first. Both act on fresh arrays, leaving the bank's own order alone.
    const games = found.groups.flatMap((group) => leagues.games(found, group)).sort((a, b) => a.kickOff - b.kickOff);
    const fixtures = (...states: Game["state"][]) => games.filter(({ state }) => states.includes(state)).map(fixtureOf);
    return (
      customer && {
        ongoingGames: fixtures("ONGOING"),
        pastGames: fixtures("FINISHED", "CANCELLED").reverse(),
        futureGames: fixtures("TO_COME"),
      }
    );
  });

  router.on<typeof api.getMatchLiveScore>("GET", `${LIVE_SCORE}/match/live-score`, ({ customer, query }) => {
    // "12,15" becomes the numbers 12 and 15. Without the parameter the set is empty and so is the
    // reply.
    const ids = new Set(query.get("ids")?.split(",").map(Number));
    return (
      customer &&
      leagues.all
        .flatMap((one) => one.groups.flatMap((group) => leagues.games(one, group)))
        .filter(({ id }) => ids.has(id))
        .map(fixtureOf)
    );
  });
}

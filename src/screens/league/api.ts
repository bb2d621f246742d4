import { apiClient } from "@/core/api/client";
import {
  asMoment,
  asNumber,
  asOptionalBoolean,
  asOptionalNumber,
  asOptionalString,
  asString,
  listOf,
  type Read,
  recordOf,
} from "@/core/format/records";

const league = recordOf({ id: asString, name: asString, imagePath: asOptionalString }, "id");
export type LeagueRecord = Read<typeof league>;

const asScore = (value: unknown) => asString(value) || undefined;
const side = recordOf({ name: asString, imagePath: asOptionalString });

/** A match, or what has changed in it. */
const fixture = recordOf({
  /** The server may send it as a text here and as a number there. Without it the score stays as it came. */
  id: asOptionalNumber,
  home: side,
  away: side,
  homeScore: asScore,
  awayScore: asScore,
  ongoing: asOptionalBoolean,
  finished: asOptionalBoolean,
  cancelled: asOptionalBoolean,
  /** The kick-off. */
  utcTime: asMoment,
});
export type FixtureRecord = Read<typeof fixture>;

const standingRow = recordOf({
  /** The rank. */
  idx: asNumber,
  /** Ranks climbed since the last standings; below 0 the team fell. */
  differenceToLast: asOptionalNumber,
  team: recordOf({ name: asString, imagePath: asOptionalString, isHighlighted: asOptionalBoolean }),
  played: asNumber,
  goalConDiff: asNumber,
  pts: asNumber,
});
export type StandingRowRecord = Read<typeof standingRow>;

const standings = recordOf({ tables: listOf(recordOf({ round: asString, table: listOf(standingRow) })) });
export type StandingTableRecord = Read<typeof standings>;

const LIVE_SCORE = "/gw/v1/fanclub/livescore";

export const getLeagues = () => apiClient.get(`${LIVE_SCORE}/leagues`, { read: listOf(league) });

export const getLeagueStanding = (params: { id: string }) =>
  apiClient.get(`${LIVE_SCORE}/league/standings`, { params, read: standings });

export const getLeagueFixture = (params: { id: string }) =>
  apiClient.get(`${LIVE_SCORE}/league/fixture`, {
    params,
    read: recordOf({ ongoingGames: listOf(fixture), pastGames: listOf(fixture), futureGames: listOf(fixture) }),
  });

export const getMatchLiveScore = (ids: number[]) =>
  apiClient.get(`${LIVE_SCORE}/match/live-score`, { params: { ids: ids.join(",") }, read: listOf(fixture) });

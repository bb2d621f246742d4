import { chosenFilters } from "@/design/frames/FilterScreen";

type Params = Record<string, string | string[] | undefined>;

/** What the list's address chooses: days as "1403/01/05", statuses joined by commas. */
export const filtersOf = ({ fromDate, toDate, statuses, commodity }: Params) =>
  chosenFilters({ fromDate, toDate, statuses, commodity });

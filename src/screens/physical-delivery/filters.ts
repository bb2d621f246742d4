import { chosenFilters } from "@/design/frames/FilterScreen";

/** What the list's address chooses: days as "1403/01/05", statuses joined by commas. */
export const filtersOf = ({ fromDate, toDate, statuses, commodity }: Record<string, string | undefined>) =>
  chosenFilters({ fromDate, toDate, statuses, commodity });

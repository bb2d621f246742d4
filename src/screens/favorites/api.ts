import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  asId,
  asOptionalString,
  asString,
  type Id,
  listOf,
  oneOf,
  orEmpty,
  type Read,
  recordOf,
} from "@/core/format/records";

/** Kinds of saved destinations; "all" is only a filter. */
export const IFavoriteType = {
  ALL: "all",
  PHONE: "phone",
  IBAN: "iban",
  ACCOUNT: "account",
  BILL: "bill",
  CARD: "card",
} as const;
export type IFavoriteType = (typeof IFavoriteType)[keyof typeof IFavoriteType];

const kindOfItem = oneOf("phone", "iban", "account", "bill", "card");

export const favoriteItem = recordOf(
  {
    id: asId,
    /** In any letter case. */
    type: (value) => kindOfItem(asString(value).toLowerCase()),
    /** The kind of a bill. */
    subType: asOptionalString,
    value: asString,
    /** The title that the customer gave. */
    description: asString,
    icon: asOptionalString,
    bankInfo: recordOf({ bankIconUrl: asOptionalString, persianName: asOptionalString }),
  },
  "id",
  "type",
);
export type FavoriteItem = Read<typeof favoriteItem>;

const favoriteFilter = recordOf(
  { type: oneOf(...Object.values(IFavoriteType)), persianName: asString, icon: asString },
  "type",
);
export type FavoriteFilter = Read<typeof favoriteFilter>;

interface FavoriteListParams {
  types: IFavoriteType[];
  subtypes?: string[];
  lastId: string;
  limit: number;
  search?: string;
}

const FAVORITE = "/gw/v1/favorite";

/** Keys in alphabetical order, a list as one pair for each element, absent values left out. */
function queryOf(params: FavoriteListParams): string {
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params).sort(([a], [b]) => a.localeCompare(b))) {
    for (const one of [value].flat()) if (one !== undefined) query.append(key, String(one));
  }
  return query.toString();
}

export const getFavoriteFilters = () => apiClient.get(`${FAVORITE}/filters`, { read: listOf(favoriteFilter) });
export const getFavoriteList = ({ params }: { params: FavoriteListParams }) =>
  apiClient.get(`${FAVORITE}?${queryOf(params)}`, { read: listOf(favoriteItem) });
export const addFavoriteItem = ({
  payload,
}: {
  payload: Pick<FavoriteItem, "description" | "type" | "value" | "subType">;
}) => apiClient.once("post", FAVORITE, payload, { expectsNothing: true });
export const editFavoriteItem = ({ payload }: { payload: Pick<FavoriteItem, "id" | "description"> }) =>
  apiClient.put(`${FAVORITE}/edit`, payload, { read: orEmpty(recordOf({ description: asOptionalString })) });
export const deleteFavoriteItem = ({ params }: { params: { id: Id } }) =>
  apiClient.delete(`${FAVORITE}/${pathSegment(params.id)}`, { expectsNothing: true });

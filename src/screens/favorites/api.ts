import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";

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

export interface FavoriteItem {
  id: string;
  type: Exclude<IFavoriteType, "all">;
  /** The kind of a bill. */
  subType?: string;
  value: string;
  /** The title that the customer gave. */
  description: string;
  icon?: string;
  bankInfo?: { bankIconUrl?: string; persianName?: string };
}

export interface FavoriteFilter {
  type: IFavoriteType;
  persianName: string;
  icon: string;
}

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

export const getFavoriteFilters = () => apiClient.get<FavoriteFilter[]>(`${FAVORITE}/filters`);
export const getFavoriteList = ({ params }: { params: FavoriteListParams }) =>
  apiClient.get<FavoriteItem[]>(`${FAVORITE}?${queryOf(params)}`);
export const addFavoriteItem = ({
  payload,
}: {
  payload: Pick<FavoriteItem, "description" | "type" | "value" | "subType">;
}) => apiClient.post(FAVORITE, payload, { expectsNothing: true });
export const editFavoriteItem = ({ payload }: { payload: Pick<FavoriteItem, "id" | "description"> }) =>
  apiClient.put<(Partial<FavoriteItem> & Pick<FavoriteItem, "id">) | undefined>(`${FAVORITE}/edit`, payload);
export const deleteFavoriteItem = ({ params }: { params: { id: string } }) =>
  apiClient.delete(`${FAVORITE}/${pathSegment(params.id)}`, { expectsNothing: true });

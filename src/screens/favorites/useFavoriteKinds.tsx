import { LOAD_ERROR } from "@/core/api/error-state";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { vs } from "@/design/scale";
import { IFavoriteType } from "./api";
import { useGetFavoriteFiltersQuery } from "./queries";

/** The kinds of favourites by the server's names, and what stands in their place until they are there. */
export function useFavoriteKinds() {
  const { data = [], isLoading, isError, refetch } = useGetFavoriteFiltersQuery();
  const kinds = data.filter(({ type }) => type !== IFavoriteType.ALL);
  const placeholder = () => {
    if (isLoading) return <AnimatedLoader mode="dark" style={{ paddingVertical: vs(32) }} />;
    return isError ? <RetryErrorState message={LOAD_ERROR} onRetry={() => void refetch()} /> : null;
  };
  return { kinds, placeholder: placeholder() };
}

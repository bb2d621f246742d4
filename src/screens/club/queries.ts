/*
 * React Query hooks for the club: one reads the missions as an infinite query that stops after its
 * first page, and two mutations pass their variables straight to the API functions.
 */
import { useInfiniteQuery, useMutation } from "@tanstack/react-query";
import { payloadOf } from "@/core/api/error-state";
import * as api from "./api";

/** One page; the prediction game looks for its mission in it. */
export const useGetClubMissionsInfiniteQuery = () =>
  useInfiniteQuery({
    queryKey: ["GET_CLUB_MISSIONS"],
    initialPageParam: "",
    // An answer without missions becomes an empty page, so whoever walks through the pages can
    // rely on an array.
    queryFn: async () => payloadOf(await api.getClubMissions()).missions ?? [],
    getNextPageParam: () => undefined,
  });

export const useClubConvertEstimateMutation = () => useMutation({ mutationFn: api.getClubConvertEstimate });
export const useClubInitiateConversionMutation = () => useMutation({ mutationFn: api.clubInitiateConversion });

import {
  type DefaultError,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useQuery,
} from "@tanstack/react-query";
import { NavigationContext } from "expo-router/react-navigation";
import { use, useSyncExternalStore } from "react";
import type { ApiResponse } from "./api/client";
import { toPayload } from "./api/error-state";

/** Whether the screen around is in front; what stands outside every screen, such as the update sheet, always is. */
function useScreenFocus(): boolean {
  const navigation = use(NavigationContext);

  return useSyncExternalStore(
    (onChange) => {
      const stops = [navigation?.addListener("focus", onChange), navigation?.addListener("blur", onChange)];
      return () => stops.forEach((stop) => stop?.());
    },
    () => navigation?.isFocused() ?? true,
    () => true,
  );
}

/** `useQuery` that neither fetches nor redraws its screen while another screen covers it. */
export function useFocusQuery<Answer, Failure = DefaultError, Data = Answer, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Answer, Failure, Data, Key>,
) {
  return useQuery({ ...options, subscribed: useScreenFocus() });
}

export function useInfiniteFocusQuery<
  Answer,
  Failure = DefaultError,
  Data = InfiniteData<Answer>,
  Key extends QueryKey = QueryKey,
  Page = unknown,
>(options: UseInfiniteQueryOptions<Answer, Failure, Data, Key, Page>) {
  return useInfiniteQuery({ ...options, subscribed: useScreenFocus() });
}

/** The same for what a function of `api.ts` asks: the answer is kept whole, the screen gets its payload. */
export const usePayloadQuery = <Payload>(
  options: Omit<UseQueryOptions<ApiResponse<Payload>, DefaultError, Payload>, "select">,
) => useFocusQuery({ ...options, select: toPayload });

/*
 * Reads and saves the member's home area and chosen centers, and searches addresses by keyword.
 * The same location data lives in two places, the query cache under `QUERY_KEY.USER_LOCATION` and
 * a slice of the store, so whatever changes it has to renew both.
 */
import { useQuery } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { getApiUserLocations } from "@/core/store/queries";
import { getUserLocations } from "@/core/store/slices/userLocation";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";

import type { ResidenceAddress, UserLocationRequest } from "./types";

/** Where the member lives and bowls; all of it is absent until the first answer. */
export function useFetchUserLocation() {
  // The request waits until `useUser` returns a user, so no location is asked for without a login.
  const { data, error, isLoadingError, refetch } = useQuery({
    queryKey: QUERY_KEY.USER_LOCATION,
    queryFn: getApiUserLocations,
    enabled: useUser() !== undefined,
  });
  return {
    residence: data?.residence,
    centers: data?.center,
    isKnown: data !== undefined,
    userLocationError: error,
    isLoadingError,
    refetch,
  };
}

export function useUpdateUserLocation() {
  const { mutate, isPending } = useMutation({
    mutationFn: ({ residence, center }: UserLocationRequest) =>
      apiClientV2.post<unknown, UserLocationRequest>("members/locations", { residence, center }),
    once: true,
    // Invalidating renews what `useFetchUserLocation` returns, and the dispatch renews the store's
    // copy. With either one dropped, the screens that read that copy would keep the old centers.
    reload() {
      void queryClient.invalidateQueries({ queryKey: QUERY_KEY.USER_LOCATION });
      store.dispatch(getUserLocations());
    },
    onSuccess: () => flash("지역정보 설정이 완료되었습니다."),
  });
  return { updateUserLocation: mutate, isPending };
}

export const useSearchAddresses = () =>
  useMutation({
    async mutationFn(keyword: string) {
      // Encoding keeps a keyword such as "A&B" whole as "A%26B"; a bare & would start another
      // parameter.
      const path = `members/locations/address?keyword=${encodeURIComponent(keyword)}`;
      // A null body becomes an empty list.
      return (await apiClientV2.get<ResidenceAddress[] | null>(path)).data ?? [];
    },
    keyOf: (keyword) => keyword,
    errorMessage: false,
  });

import { useQuery } from "@tanstack/react-query";

import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { writableClubsQuery } from "@/features/posts/queries";

/**
 * Tells a tap whether the member has a club to advertise. That is asked ahead of the tap, and again at
 * the tap when no answer has come.
 */
export function useCheckWritableClubs(memberId: string | undefined) {
  const query = writableClubsQuery(memberId);
  const clubs = useQuery(query);
  return useMutation({
    mutationFn: async () =>
      (clubs.isSuccess ? clubs.data : await queryClient.query(query)).length > 0,
  });
}

import { useMutation } from "@/core/mutation";
import { getApiUserLocations } from "@/core/store/queries";
import { userLocationAsync } from "@/core/store/slices/userLocation";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import type { UserLocationData } from "@/core/store/types";

/**
 * For what depends on where the member lives: `whenKnown((location) => …)`. A start without a connection
 * has left that open, so it is asked for now.
 */
export function useUserLocation() {
  const dispatch = useAppDispatch();
  const location = useAppSelector((state) => state.userLocation);
  const request = useMutation({
    mutationFn: getApiUserLocations,
    onSuccess: (answer) => dispatch(userLocationAsync.success(answer)),
  });

  function whenKnown(act: (location: UserLocationData) => void): void {
    if (location) act(location);
    else request.mutate(undefined, { onSuccess: act });
  }

  return { location, whenKnown };
}

import { useIsFocused } from "@react-navigation/native";
import { useQuery, type QueryKey, type UseQueryOptions } from "@tanstack/react-query";

import { useFailureToast } from "@/core/useFailureToast";

/** An event's record, fetched whenever the screen gains focus. A failure is a toast; the last record stays. */
export function useEventQuery<Data, Key extends QueryKey>(
  options: UseQueryOptions<Data, Error, Data, Key>,
) {
  const isFocused = useIsFocused();
  const query = useQuery({ ...options, enabled: isFocused });
  useFailureToast(query);
  return query;
}

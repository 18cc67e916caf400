/*
 * Loads the codes of the club categories as a shared query, and turns a form's values into the
 * fields that founding and editing both send.
 */
import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";

import type { ClubValues } from "./rules";
import type { ClubCategoryCode, CodeGroup } from "./types";

export const categoryCodesQuery = queryOptions({
  queryKey: ["codes", "club"],
  async queryFn() {
    const { data } = await apiClient.post<ApiBody<ClubCategoryCode[] | null>, CodeGroup>(
      "global/code",
      { group_code: "club" },
    );
    // TanStack Query needs a defined result. An empty list also counts as loaded, so the founding
    // form offers no retry for it.
    return data ?? [];
  },
});

/** What founding a club and saving its information send alike. */
export const clubBody = (values: ClubValues) => ({
  club_name: values.clubName,
  center_idx: String(values.centerId),
  center_name: values.centerName,
  intro: values.intro,
  display_avr_age: values.openAge,
  symbol: values.symbol,
});

import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { newPaths, removals } from "../photoChanges";
import type { Draft } from "./draft";
import type { ApplicationRequest, ApplicationsRequest, CenterApplication } from "./types";

/** The member's applications: all of them, or those for one centre. */
async function getApplies(center_idx?: Id): Promise<CenterApplication[]> {
  type Answer = ApiBody<CenterApplication[] | null>;
  const request = { center_idx };
  return (
    (await apiClient.post<Answer, ApplicationsRequest>("center/auth/list", request)).data ?? []
  );
}

export const applicationsQuery = () =>
  queryOptions({ queryKey: ["center-applications"], queryFn: () => getApplies(), gcTime: 0 });

export const useFetchApplication = () =>
  useMutation({
    mutationFn: async (center_idx: Id) => (await getApplies(center_idx)).at(0),
    queue: true,
  });

interface ApplicationChanges {
  draft: Draft;
  removed: number[];
}

export const useRegisterApplication = () =>
  useMutation<CenterApplication | undefined, ApplicationChanges>({
    look: lookAfter(async ({ draft }) =>
      (await getApplies(draft.center_idx)).find(
        ({ auth_idx }) => Number(auth_idx) !== Number(draft.auth_idx),
      ),
    ),
    async mutationFn({ draft, removed }, earlier) {
      const dropped = (earlier?.brnFile ?? []).filter(
        ({ file_path }) => !draft.file.some((file) => file.file_path === file_path),
      );
      await apiClient.post<unknown, ApplicationRequest>("center/auth/register", {
        ...draft,
        auth_idx: earlier?.auth_idx ?? draft.auth_idx,
        business_number: [
          draft.business_number_1,
          draft.business_number_2,
          draft.business_number_3,
        ],
        brnFile: newPaths(draft.file, earlier?.brnFile),
        ...removals([...removed, ...dropped.map(({ file_idx }) => Number(file_idx))]),
      });
      return earlier;
    },
    once: true,
    // Reset, so that the old card cannot be opened while the new list is on its way.
    reload: () => queryClient.resetQueries({ queryKey: applicationsQuery().queryKey }),
    onSuccess: () => flash("신청이 완료되었습니다."),
  });

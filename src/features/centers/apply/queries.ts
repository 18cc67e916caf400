/*
 * Reads the member's applications and sends new or changed ones. Registering has two steps that
 * share a ref: look reads what the server holds and keeps it, and mutationFn builds its request
 * from that record if there is one. This way a repeated request is measured against what already
 * arrived and not against what the form once opened with.
 */
import { queryOptions } from "@tanstack/react-query";
import { useRef } from "react";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { newPaths, removals } from "../photoChanges";
import type { CenterFile } from "../types";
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

/**
 * With gcTime 0 the list leaves the cache once no screen uses it, so a later visit starts without
 * old entries.
 */
export const applicationsQuery = () =>
  queryOptions({ queryKey: ["center-applications"], queryFn: () => getApplies(), gcTime: 0 });

export const useFetchApplication = () =>
  useMutation({
    // Gives undefined when the centre has no application yet.
    mutationFn: async (center_idx: Id) => (await getApplies(center_idx)).at(0),
    queue: true,
  });

interface ApplicationChanges {
  draft: Draft;
  /**
   * Photo ids the member took out; used when look has found no record to compare with.
   */
  removed: number[];
}

const numberOf = (draft: Draft) => [
  draft.business_number_1,
  draft.business_number_2,
  draft.business_number_3,
];

/** What is left to do for the photos of an application that is stored. */
const photosLeft = ({ file }: Draft, stored: CenterFile[]) => ({
  brnFile: newPaths(file, stored),
  ...removals(
    stored
      .filter(({ file_path }) => !file.some((kept) => kept.file_path === file_path))
      .map(({ file_idx }) => Number(file_idx)),
  ),
});

export function useRegisterApplication() {
  /** As it was found after silence. */
  const stored = useRef<CenterApplication>(undefined);
  return useMutation<unknown, ApplicationChanges>({
    // Tells whether the draft is stored already: true if nothing is left to do, otherwise
    // undefined.
    look:
      async ({ draft }) =>
      async () => {
        // A new draft has no auth_idx, so the first application for the centre counts as its own.
        // Number makes "12" and 12 equal.
        const own = (await getApplies(draft.center_idx)).find(
          ({ auth_idx }) => !draft.auth_idx || Number(auth_idx) === Number(draft.auth_idx),
        );
        stored.current = own;
        // Both must hold for the draft to count as arrived: the state is "W" and the joined
        // number, such as "123-45-67890", is the same.
        if (own?.state !== "W" || own.business_number !== numberOf(draft).join("-"))
          return undefined;
        const { brnFile, deleteFiles } = photosLeft(draft, own.brnFile ?? []);
        // No new paths and no deletions give true; one photo still to add makes the comparison
        // false, which turns into undefined.
        return brnFile.length + deleteFiles.length === 0 || undefined;
      },
    mutationFn({ draft, removed }) {
      const { auth_idx, brnFile } = stored.current ?? {};
      // The spread comes first so that the keys after it win, above all the stored auth_idx, which
      // makes the request change the found application.
      return apiClient.post<unknown, ApplicationRequest>("center/auth/register", {
        ...draft,
        auth_idx: auth_idx ?? draft.auth_idx,
        business_number: numberOf(draft),
        ...(stored.current
          ? photosLeft(draft, brnFile ?? [])
          : { brnFile: newPaths(draft.file), ...removals(removed) }),
      });
    },
    once: true,
    // Reset, so that the old card cannot be opened while the new list is on its way.
    reload: () => queryClient.resetQueries({ queryKey: applicationsQuery().queryKey }),
    onSuccess: () => flash("신청이 완료되었습니다."),
  });
}

import { queryOptions } from "@tanstack/react-query";
import { useRef } from "react";

import { apiClient, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { changesOf, mergeEdits, mergeLists } from "@/core/utils/changes";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { locateAddress } from "@/platform/address/queries";
import type { PhotoFile } from "@/ui/media/photoFile";

import { newPaths, removals } from "../photoChanges";
import { centerQuery, readCenter } from "../queries";
import { boardConfigQuery } from "../show/queries";
import { refusedAddress } from "./refusedAddress";
import type { CenterUpdate, ManagersUpdate } from "./types";
import { type CenterValues, joinedFields, valuesOf } from "./values";

/** The form's own copy: fetched at every opening, and never again while the member types. */
export const centerToEditQuery = (center_idx: number) =>
  queryOptions({
    ...centerQuery(center_idx),
    queryKey: ["center-edit", center_idx],
    staleTime: Infinity,
  });

/** Reads the centre again, also for the page under the form and its board link. Gives nothing when that fails. */
async function refetchCenter(center_idx: Id) {
  const query = centerQuery(Number(center_idx));
  await queryClient.cancelQueries({ queryKey: query.queryKey, exact: true });
  void queryClient.invalidateQueries({ queryKey: boardConfigQuery(Number(center_idx)).queryKey });
  return queryClient.query(query).catch(() => undefined);
}

interface CenterChanges {
  /** The values that the form began with. */
  opened: CenterValues;
  values: CenterValues;
  file: PhotoFile[];
  file2: PhotoFile[];
  removed: PhotoFile[];
}

/** Succeeds with the record as it is after the save, if that could be read. */
export function useUpdateCenter() {
  /** What tries without an answer have changed, which may be stored. */
  const sent = useRef<Partial<CenterValues>>({});
  return useMutation({
    async mutationFn({ opened, values: edited, file, file2, removed }: CenterChanges) {
      const center = await readCenter(Number(edited.center_idx));
      const values = mergeEdits(
        { opened, edited, stored: valuesOf(center), sent: { ...opened, ...sent.current } },
        joinedFields,
      );
      const stored = [...center.file, ...center.centerInfoFile];
      // The form has no id of a photo that a try without an answer has stored.
      const idsOf = ({ file_idx, file_path }: PhotoFile) =>
        file_idx ??
        stored.filter((file) => file.file_path === file_path).map((file) => Number(file.file_idx));
      await apiClient.post<unknown, CenterUpdate>("center/update", {
        ...values,
        tel: [values.tel_1, values.tel_2, values.tel_3].join("-"),
        file,
        file2,
        centerFile: newPaths(file, center.file),
        centerInfoFile: newPaths(file2, center.centerInfoFile),
        ...removals(removed.flatMap(idsOf)),
      });
      sent.current = {};
      return refetchCenter(values.center_idx);
    },
    onSuccess: () => flash("정보가 수정되었습니다."),
    onError(error, { opened, values }) {
      if (wasAnswered(error)) return;
      sent.current = { ...sent.current, ...changesOf(opened, values) };
      void refetchCenter(values.center_idx);
    },
  });
}

export function useSaveManagers(center_idx: Id) {
  const sent = useRef<string[][]>([]);
  return useMutation({
    /** Gives the list as it is stored then. */
    async mutationFn({ opened, edited }: { opened: string[]; edited: string[] }) {
      const { managers: stored } = await readCenter(Number(center_idx));
      const managers = mergeLists({ own: [opened, ...sent.current], edited, stored });
      const update = { center_idx, managers };
      await apiClient.post<unknown, ManagersUpdate>("center/manager/insert", update);
      sent.current = [];
      return managers;
    },
    onError(error, { edited }) {
      if (!wasAnswered(error)) sent.current = [...sent.current, edited];
    },
    errorMessage(error, { edited }) {
      const message = messageOf(error);
      // The form marks the field of a refused address.
      return edited.includes(refusedAddress(message) ?? "") ? undefined : message;
    },
    reload: () => refetchCenter(center_idx),
    onSuccess: () => flash("저장되었습니다."),
  });
}

/** Queued, so that the position of the last address picked comes last. */
export const useLocateAddress = () =>
  useMutation({ mutationFn: locateAddress, queue: true, errorMessage: false });

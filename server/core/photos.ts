import { basename } from "node:path";

import { z } from "zod";

import { picturePath } from "./pictures.ts";
import { id } from "../fields.ts";
import { refuse } from "../refusal.ts";
import { all, insert, one, run } from "../store.ts";

type Owner = "center" | "center-info" | "application" | "inquiry" | "post";

const most = 10;

/** Paths of photos that were just uploaded. */
export const addedPhotos = z.array(picturePath.refine(Boolean)).max(most).default([]);

/** Ids of stored photos, joined by commas. */
export const removedPhotos = z
  .string()
  .default("")
  .transform((text): unknown => text.split(",").filter(Boolean))
  .pipe(z.array(id));

export const photosOf = (owner: Owner, ownerId: number) =>
  all<{ file_idx: string; file_path: string; org_file_name: string }>`
    select cast(id as text) as file_idx, path as file_path, name as org_file_name from files
    where owner = ${owner} and owner_id = ${ownerId} order by sort, id`;

/** Safe to repeat: ids of other owners' photos and paths that the list has already are passed over. */
export function changePhotos(owner: Owner, ownerId: number, added: string[], removed: number[]) {
  const stored = photosOf(owner, ownerId);
  const sort = one<{ last: number }>`
    select coalesce(max(sort), 0) as last from files
    where owner = ${owner} and owner_id = ${ownerId}`?.last;
  // Before the removal, or a new photo could get the id of a removed one and go with a repeat.
  for (const path of new Set(added))
    if (!stored.some(({ file_path }) => file_path === path))
      insert("files", { owner, owner_id: ownerId, path, name: basename(path), sort });
  run`
    delete from files where owner = ${owner} and owner_id = ${ownerId}
      and id in (select value from json_each(${removed}))`;
  if (photosOf(owner, ownerId).length > most) refuse(`사진은 ${most}장만 등록됩니다.`);
}

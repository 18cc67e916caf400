import { z } from "zod";

import { photosOf } from "../core/photos.ts";
import { picturePath } from "../core/pictures.ts";
import { anything, typed } from "../fields.ts";
import { refuse } from "../refusal.ts";
import { run } from "../store.ts";
import { addPhotos } from "./posts.ts";

const MAX_PHOTOS = 10;

/** What every post form sends. */
export const postFields = z.object({
  title: typed(40).refine(Boolean, "제목을 입력해주세요."),
  content: typed(20_000)
    .nullish()
    .transform((text) => text ?? ""),
  /** The photos uploaded in the form. */
  boardFile: z.array(picturePath.refine(Boolean)).default([]),
  /** The ids of the stored photos that were removed, joined by commas. */
  delFile: z
    .string()
    .regex(/^[\d,]*$/)
    .default(""),
  // The same photos once more.
  file: anything,
  deleteFiles: anything,
});

/** Stores a form's changes to the photos; refuses a post that is left with too many, or with nothing. */
export function savePhotos(postId: number, form: z.output<typeof postFields>): void {
  const removed = form.delFile.split(",").filter(Boolean).map(Number);
  run`
    delete from files
    where owner = 'post' and owner_id = ${postId} and id in (select value from json_each(${removed}))`;
  // A save whose answer was lost is sent again with the same photos.
  const stored = photosOf("post", postId).map(({ file_path }) => file_path);
  const added = form.boardFile.filter((path) => !stored.includes(path));

  const count = stored.length + added.length;
  if (count > MAX_PHOTOS) refuse(`사진은 ${MAX_PHOTOS}장만 등록됩니다.`);
  if (count === 0 && !form.content) refuse("내용이나 사진을 입력해주세요.");
  addPhotos(postId, added);
}

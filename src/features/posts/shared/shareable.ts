import { asset } from "@/core/utils/images";
import type { SharedPage } from "@/ui/share/messages";

import type { BoardPost } from "../types";

/** A post as the share sheet takes it: its title, its first photo, and the link that leads back. */
export function shareableOf(
  { title, boardFile }: BoardPost,
  redirect: string,
  redirectParams: SharedPage["redirectParams"],
): SharedPage {
  const photo = boardFile?.[0];
  return { title, imageURL: photo && asset(photo.file_path), redirect, redirectParams };
}

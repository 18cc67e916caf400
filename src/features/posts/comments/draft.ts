import type { Id } from "@/core/wire";

import type { BoardComment } from "../types";

/** What the input bar holds. The answered and the edited comment are kept apart. */
export interface Draft {
  content: string;
  /** The attached picture's path; "" once it was taken off. */
  image?: string;
  /** The stored picture that the edit removes. */
  delFile?: Id;
  answered?: BoardComment;
  edited?: BoardComment;
}

export const emptyDraft: Draft = { content: "" };

export const withLineBreaks = (content: string | null | undefined) =>
  (content ?? "").replaceAll("<br>", "\n");

export const isSendable = ({ content, image }: Draft) => content !== "" || Boolean(image);

export const startEditing = ({ answered }: Draft, comment: BoardComment): Draft => ({
  content: withLineBreaks(comment.content),
  image: comment.image ?? undefined,
  answered,
  edited: comment,
});

export const stopEditing = ({ answered }: Draft): Draft => ({ content: "", answered });

export const asNewComment = ({ content, image }: Draft): Draft => ({ content, image });

export const withoutImage = (draft: Draft): Draft => ({
  ...draft,
  image: "",
  delFile: draft.edited?.file_idx || undefined,
});

/** While the request runs the fields are empty and the chips stay. */
export const whileSending = ({ answered, edited }: Draft): Draft => ({
  content: "",
  answered,
  edited,
});

/** Ends the modes of what was sent; a reply or an edit begun meanwhile goes on. */
export const afterSuccess = (current: Draft, sent: Draft): Draft => ({
  ...current,
  answered: current.answered === sent.answered ? undefined : current.answered,
  edited: current.edited === sent.edited ? undefined : current.edited,
});

/** Puts back what was sent, ahead of whatever was typed meanwhile. */
export function afterFailure(current: Draft, sent: Draft): Draft {
  // The field then holds another comment's stored text, which must not mix with the sent one.
  if (current.edited && current.edited !== sent.edited) return sent;
  return {
    ...sent,
    content: [sent.content, current.content].filter(Boolean).join("\n"),
    image: current.image || sent.image,
  };
}

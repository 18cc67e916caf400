import type { ComponentType } from "react";

import type { Signal } from "@/core/utils/signal";
import type { Visibility } from "@/ui/lists/scrollActions";

import type { BoardPost } from "../types";

/** What the post screen hands to each of its extras. */
export interface ExtraProps {
  post: BoardPost;
  isAuthor: boolean;
  /** The editor has just created the post. */
  isNew: boolean;
  /** Loads the post again. */
  refresh: () => void;
  /** Asks the author for a one-to-one chat. */
  applyChat: () => void;
  /** False while the reader moves down; for `Fading`. */
  floatingButtons: Visibility;
  /** True while the reader drags the list. */
  isScrolling: Signal<boolean>;
}

/** A piece that only the posts of some boards have. */
export interface Extra {
  /** "floating" lies over the end of the list, and is also the place for dialogs. */
  place: "underAuthor" | "besideCenter" | "aboveBody" | "floating";
  isFor: (post: BoardPost, isAuthor: boolean) => boolean;
  Component: ComponentType<ExtraProps>;
}

interface ExtrasProps extends ExtraProps {
  extras: readonly Extra[];
  place: Extra["place"];
}

/** Draws the extras that belong to one place of this post. */
export function Extras({ extras, place, ...props }: ExtrasProps) {
  return extras.map(
    ({ Component, ...extra }, index) =>
      extra.place === place &&
      extra.isFor(props.post, props.isAuthor) && <Component key={index} {...props} />,
  );
}

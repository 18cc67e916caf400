/*
 * Sets a like button, a comment count and a share icon in one row, and mounts the share modal next
 * to it. Likes are left to the owner through `toggleLike`, while sharing is handled here through a
 * ref. That ref is also exposed, so the owner can open the same modal from elsewhere.
 */
import { useImperativeHandle, useRef, type Ref } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import type { SharedPage } from "@/ui/share/messages";
import { ShareModal, type ShareHandle } from "@/ui/share/ShareModal";
import { Touch } from "@/ui/Touch";

import { LikeButton, type Likeable } from "./LikeButton";

export interface SocialsHandle {
  /**
   * Null while the share modal isn't mounted.
   */
  readonly shareModal: ShareHandle | null;
}

interface SocialsProps {
  ref?: Ref<SocialsHandle>;
  likeable: Likeable;
  shareable: SharedPage;
  /**
   * Undefined and 0 both leave out the line under the bar.
   */
  commentsCount: number | undefined;
  toggleLike: () => void;
  /**
   * Hides the count only; the line under the bar still follows `commentsCount`.
   */
  visibleComment?: boolean;
}

/** The bar under a post: likes, the number of comments, and sharing. */
export function Socials({
  ref,
  likeable,
  shareable,
  commentsCount,
  toggleLike,
  visibleComment = true,
}: SocialsProps) {
  const shareModal = useRef<ShareHandle>(null);
  // The handle copies `shareModal.current` when it is built. Refs of children are attached before
  // this runs, and without a dependency list it is rebuilt after each render, so the copy keeps
  // up.
  useImperativeHandle(ref, () => ({ shareModal: shareModal.current }));

  return (
    <>
      <View
        style={[
          classes("flex-row align-center gap-81 px-30 py-34"),
          Boolean(commentsCount) && classes("border-bottom-2 border-gray100"),
        ]}
      >
        <LikeButton likeable={likeable} onPress={toggleLike} />
        {visibleComment && <CommentCount count={commentsCount} />}
        <ShareIcon onPress={() => shareModal.current?.setVisible(true)} />
      </View>
      <ShareModal ref={shareModal} {...shareable} />
    </>
  );
}

/** Without a count, as before it has loaded, only the icon shows. */
export function CommentCount({ count }: { count: number | undefined }) {
  // A count of 0 is still shown and read out, because `??` replaces only a missing value.
  return (
    <View
      accessible
      role="img"
      aria-label={`댓글 ${count ?? ""}`}
      style={classes("flex-row align-center gap-11")}
    >
      <DefaultIcon type="comment" fill={palette.black} />
      <Base size={26} color={palette.gray200}>
        {count}
      </Base>
    </View>
  );
}

export function ShareIcon({ onPress }: { onPress: () => void }) {
  return (
    <Touch aria-label="공유" hitSlop={vw(20)} onPress={onPress}>
      <DefaultIcon type="share" fill={palette.black} />
    </Touch>
  );
}

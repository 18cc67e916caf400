/*
 * Draws one comment of a thread in one of two forms: a plain stub with a date, or the full row
 * with avatar, name, words, photo and menu. What the viewer may do is decided by the caller, which
 * passes or leaves out the callbacks; each callback gets the whole comment back. Replies use the
 * same row, set further in and led by the name they answer.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { isActiveReporter, isSuperAdmin } from "@/core/utils/people";
import { Base } from "@/ui/Base";
import { AuthorBadge } from "@/ui/cards/AuthorBadge";
import { BrowserLinker } from "@/ui/content/BrowserLinker";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { PhotoSwipe } from "@/ui/media/PhotoSwipe";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

import type { BoardComment } from "../types";
import { withLineBreaks } from "./draft";
import { isReply } from "./thread";

interface CommentProps {
  comment: BoardComment;
  /** Shown in place of a deleted comment. */
  stub?: string;
  /**
   * When false, a reporter's avatar has neither the green ring nor the badge.
   */
  visibleReporterBadge: boolean;
  reply: (comment: BoardComment) => void;
  /** Absent where the viewer can do nothing with the comment. */
  openMenu?: (comment: BoardComment) => void;
  /** Absent on the viewer's own comment. */
  openMemberModal?: (comment: BoardComment) => void;
}

/** One row of a thread. It has no state, so the list may reuse it for another comment. */
export function Comment({
  comment,
  stub,
  visibleReporterBadge,
  reply,
  openMenu,
  openMemberModal,
}: CommentProps) {
  const row = classes(`py-24 pr-30 ${isReply(comment) ? "pl-79" : "pl-30"}`);
  // Made once, since both forms of the row end with it.
  const date = (
    <Base size={22} color={palette.gray200} style={classes("mt-10")}>
      {dayjs(comment.reg_date).format("YYYY. MM. DD HH:mm")}
    </Base>
  );

  // Compared with undefined and not tested for truth, so an empty stub also hides the comment.
  if (stub !== undefined) {
    return (
      <View role="article" style={row}>
        <Base size={26} color={palette.gray200}>
          {stub}
        </Base>
        {date}
      </View>
    );
  }

  // The photo viewer is keyed by its image path. When the list reuses this row for another
  // comment, a different path mounts a new viewer, so nothing it held for the former photo is
  // carried over.
  return (
    <View role="article" style={row}>
      <View style={classes("flex-row align-center gap-16")}>
        <Touch
          aria-label={`${comment.nick_name} 프로필`}
          disabled={!openMemberModal}
          hitSlop={vw(8)}
          onPress={() => openMemberModal?.(comment)}
        >
          <Avatar writer={comment} isReporter={visibleReporterBadge && isActiveReporter(comment)} />
        </Touch>
        <Touch
          aria-label={`${comment.nick_name}님에게 답글 쓰기`}
          hitSlop={{ top: vw(24), bottom: vw(16), right: vw(40) }}
          style={classes("flex-shrink")}
          onPress={() => reply(comment)}
        >
          <Base isBold numberOfLines={1}>
            {comment.nick_name}
          </Base>
        </Touch>
        {openMenu && (
          <Touch
            aria-label="댓글 메뉴"
            hitSlop={vw(26)}
            style={classes("ml-auto")}
            onPress={() => openMenu(comment)}
          >
            <DefaultIcon type="dots" size={vw(32)} fill={palette.gray700} />
          </Touch>
        )}
      </View>

      <View style={classes("pl-78")}>
        <Words comment={comment} />
        {comment.image ? (
          <PhotoSwipe
            key={comment.image}
            items={[{ file_path: comment.image }]}
            width={vw(460)}
            style={classes("w-460 mt-12 rounded-20 overflow-hidden")}
          />
        ) : null}
        {date}
      </View>
    </View>
  );
}

function Avatar({ writer, isReporter }: { writer: BoardComment; isReporter: boolean }) {
  // The ring shows one role at a time: a reporter's green wins over the blue of a super admin.
  // Others get a transparent border of the same width, so the picture keeps its size.
  const otherBorder = isSuperAdmin(writer) ? "blue" : "transparent";
  return (
    <View
      style={classes(`w-62 h-62 rounded-31 border-3 border-${isReporter ? "green" : otherBorder}`)}
    >
      <Picture source={picture(writer)} style={classes("w-full h-full rounded-31")} />
      {isReporter && (
        <View style={classes("absolute right-n18 bottom-n6")}>
          <AuthorBadge author={writer} />
        </View>
      )}
    </View>
  );
}

function Words({ comment }: { comment: BoardComment }) {
  // The name is taken only for replies, and even then it may be missing; the text then stands
  // alone.
  const answeredName = isReply(comment) ? comment.parent_nick_name : undefined;
  // A comment may consist of a photo only. Returning null keeps an empty line of text from
  // standing above it.
  if (!answeredName && !comment.content) return null;
  // Name and words share one text element, so the words go on behind the name and wrap beneath it.
  // Nested text in React Native is laid out inline and not as a box, and the spaces around the
  // name widen its coloured background.
  return (
    <Base size={26} style={classes("lh-38")}>
      {answeredName ? (
        <>
          <Base isBold color={palette.blue} style={classes("bg-light-sky rounded-16")}>
            {`  ${answeredName}  `}
          </Base>
          {"  "}
        </>
      ) : null}
      <BrowserLinker value={withLineBreaks(comment.content)} fontSize={26} />
    </Base>
  );
}

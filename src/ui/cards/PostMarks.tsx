import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { SmallIcon } from "../icons/SmallIcon";
import { isPostedToday, type CardPost } from "./post";

interface MarkProps {
  post: CardPost;
  style?: StyleProp<ViewStyle>;
}

/** Takes the place of a post that somebody other than its author deleted. */
export function DeletedPost({ by = "관리자", style }: { by?: string } & Pick<MarkProps, "style">) {
  return (
    <View style={style}>
      <Base size={28} color={palette.gray200}>
        {`${by}에 의해 삭제된 글입니다.`}
      </Base>
    </View>
  );
}

/** The red "N" of a post of today; nothing for older ones. */
export function NewMark({
  post,
  style,
}: { post: Pick<CardPost, "reg_date"> } & Pick<MarkProps, "style">) {
  return isPostedToday(post) ? <NewBadge style={style} /> : null;
}

export function NewBadge({ style }: Pick<MarkProps, "style">) {
  return (
    <View style={[classes("w-24 h-24 rounded-12 bg-red flex-center ml-8"), style]}>
      <Base size={16} isBold color="white" style={classes("lh-24")}>
        N
      </Base>
    </View>
  );
}

/** Stands before the title of a pinned notice. */
export function NoticeMark({ style }: Pick<MarkProps, "style">) {
  return (
    <View
      role="img"
      aria-label="공지"
      style={[classes("w-60 h-36 rounded-18 bg-red flex-center mr-10"), style]}
    >
      <SmallIcon type="notice" size={vw(24)} fill={palette.white} />
    </View>
  );
}

/** The number of comments in a circle at the end of a row; nothing without comments. */
export function CommentBubble({ post, style }: MarkProps) {
  const count = Number(post.comment_count ?? 0);
  if (count <= 0) return null;
  return (
    <View style={[classes("w-80 h-80 rounded-40 bg-slate50 flex-center ml-20"), style]}>
      <Base size={26} isBold color={count >= 10 ? palette.red : palette.dark}>
        {count}
      </Base>
    </View>
  );
}

/** Whether the competition that a post announces still takes registrations. */
export function RegistrationMark({ isOpen }: { isOpen: boolean }) {
  return (
    <View style={classes(`h-40 px-14 rounded-20 flex-center ${isOpen ? "bg-red" : "bg-black"}`)}>
      <Base size={22} isBold color="white">
        {isOpen ? "모집중" : "마감"}
      </Base>
    </View>
  );
}

/*
 * Renders one tile of a list that mixes posts of several boards. The board number decides most of
 * what differs between tiles: which picture is used, whether the overlay shows a place or the
 * likes, which board name stands under the picture, and whether a press goes through the member
 * check. The overlay and the counters are small components below the card that take plain values
 * from the post and keep no state.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { SIGN_IN_TO_READ } from "@/features/posts/shared/FreeCard";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { isPostedToday, type CardPost } from "@/ui/cards/post";
import { SmallIcon, type SmallIconType } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

type IssuePost = CardPost &
  Pick<BoardPost, "thumbnails" | "like_count" | "sido" | "gugun" | "center_name">;

/**
 * The value type admits undefined, so a board that has no entry here still renders, with an empty
 * name line.
 */
const boardNames: Record<string, string | undefined> = {
  [BOARD_ID.FREE]: "자유게시판",
  [BOARD_ID.VIDEO]: "볼링영상",
  [BOARD_ID.MARKET]: "중고장터",
  [BOARD_ID.EVENT]: "이벤트게시판",
};

export function IssueCard({ post }: { post: IssuePost }) {
  const asMember = useMemberAction(SIGN_IN_TO_READ);
  const { board_idx, post_idx } = post;
  // The lookup and the comparisons below work on strings, so the number is converted once, here.
  const board = String(board_idx);
  // A post of today shows its time, an older one its day.
  const date = dayjs(post.reg_date).format(isPostedToday(post) ? "HH:mm" : "YYYY-MM-DD");

  // Posts of the free board and the market hand the navigation to asMember as a callback; posts of
  // other boards open at once.
  function onPress() {
    const open = () => navigate("PostsNavigation", { board_idx, post_idx });
    if (board === BOARD_ID.FREE || board === BOARD_ID.MARKET) asMember(open);
    else open();
  }

  // Video posts take their picture from thumbnails, the others from file_path.
  return (
    <ScaleButton scale={0.98} style={classes("w-315 gap-4")} onPress={onPress}>
      <View style={classes("mb-10")}>
        <Picture
          source={asset(board === BOARD_ID.VIDEO ? post.thumbnails : post.file_path)}
          style={classes("w-315 h-270 rounded-20")}
        />
        <View style={classes("absolute left-14 right-14 bottom-14 gap-6 align-flex-start")}>
          {board === BOARD_ID.EVENT ? <Place post={post} /> : <Likes count={post.like_count} />}
        </View>
      </View>
      <Base size={22} isBold color={palette.blue}>
        {boardNames[board]}
      </Base>
      <Base size={28} isBold numberOfLines={2} style={classes("lh-38")}>
        {post.title}
      </Base>
      <View style={classes("flex-row")}>
        <Base size={22} wordBreak numberOfLines={1} color={palette.stone700}>
          {post.nick_name}
        </Base>
        <Base size={22} color={palette.stone700}>{`\u00a0\u00a0\u00a0${date}`}</Base>
      </View>
      <View style={classes("flex-row gap-16")}>
        <Count icon="eye" of={Number(post.hit)} muchFrom={100} />
        <Count icon="comment" of={Number(post.comment_count)} muchFrom={10} />
      </View>
    </ScaleButton>
  );
}

const label = "flex-row align-center h-40 px-14 gap-6 rounded-20";

function Place({ post: { sido, gugun, center_name } }: { post: IssuePost }) {
  // Empty parts are dropped twice: the inner filter avoids a stray space when only one of sido and
  // gugun is set, the outer one drops the joined line when both are missing. A post with neither
  // and a center_name gives one label.
  const lines = [[sido, gugun].filter(Boolean).join(" "), center_name].filter(Boolean);
  return lines.map((line) => (
    <View key={line} style={[classes(`${label} xw-287`), { backgroundColor: `${palette.blue}cc` }]}>
      <Base size={22} wordBreak numberOfLines={1} color={palette.white}>
        {line}
      </Base>
    </View>
  ));
}

/**
 * The suffix cc adds an alpha of 204/255, or 80%, so the colour before it has to be a six-digit
 * hex value. A missing count reads 0.
 */
function Likes({ count }: { count: BoardPost["like_count"] }) {
  return (
    <View style={[classes(label), { backgroundColor: `${palette.red}cc` }]}>
      <SmallIcon type="heart" size={vw(22)} fill={palette.white} />
      <Base size={22} isBold color={palette.white}>
        {count ?? 0}
      </Base>
    </View>
  );
}

interface CountProps {
  icon: SmallIconType;
  of: number;
  /**
   * The lowest count drawn in red. With 100 for views, 99 stays gray and 100 turns red.
   */
  muchFrom: number;
}

function Count({ icon, of: count, muchFrom }: CountProps) {
  // Covers zero and also NaN, which Number() gives for an undefined count, so the icon disappears
  // together with its number.
  if (!count) return null;
  const color = count >= muchFrom ? palette.red : palette.gray200;
  return (
    <View style={classes("flex-row align-center gap-6")}>
      <SmallIcon type={icon} fill={color} />
      <Base size={22} color={color}>
        {KrCurrency(count)}
      </Base>
    </View>
  );
}

/*
 * Draws one market offer as a pressable row: a thumbnail with its sale badge, then title, centre,
 * price and author line, with an excerpt below. The post is handed down whole to the shared card
 * parts, while price and status go through the market's own helpers because they may come as
 * numbers, strings or null. The card keeps no state of its own, and a press passes the member
 * check before the post opens.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { AuthorBadge } from "@/ui/cards/AuthorBadge";
import { getRegDate, isDeletedByOther, isPostedToday } from "@/ui/cards/post";
import type { CardPost, PostCardBase } from "@/ui/cards/post";
import { PostCenter, type PostPlace } from "@/ui/cards/PostCenter";
import { PostCounts } from "@/ui/cards/PostCounts";
import { PostExcerpt } from "@/ui/cards/PostExcerpt";
import { DeletedPost } from "@/ui/cards/PostMarks";
import { PostTitle } from "@/ui/cards/PostTitle";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { BallAndPins } from "../market/BallAndPins";
import { priceOf, STATUS_CONFIG } from "../market/sale";
import { SIGN_IN_TO_READ } from "./FreeCard";

/**
 * Lets importers of this card take the badge table from here, so that the colours and labels stay
 * in one place.
 */
export { STATUS_CONFIG };

interface BuyPost extends CardPost, PostPlace {
  price?: number | string | null;
  status?: number | string | null;
  is_notice?: string | null;
}

interface BuyCardProps extends PostCardBase {
  post: BuyPost;
  style?: StyleProp<ViewStyle>;
}

/** An offer of the used-goods market, in its list and its search. */
export function BuyCard({ post, style, ...search }: BuyCardProps) {
  // Called before the early return below, since React needs the same hooks in the same order at
  // every render, also when a post turns into a deleted one.
  const asMember = useMemberAction(SIGN_IN_TO_READ);

  if (isDeletedByOther(post)) return <DeletedPost style={[classes("py-30"), style]} />;

  const { board_idx, post_idx } = post;
  // A missing or unreadable price becomes 0 and the price line is drawn above 0 alone, so null or
  // "abc" shows no amount, while "3000" is formatted as 3000.
  const price = priceOf(post);

  return (
    <ScaleButton
      scale={0.98}
      pressedStyle={classes("bg-slate50 mx-n20 px-20 rounded-20")}
      style={[classes("py-20"), style]}
      onPress={() => asMember(() => navigate("PostsNavigation", { board_idx, post_idx }))}
    >
      <View style={classes("flex-row gap-20")}>
        {post.is_blind !== "T" && <Thumbnail post={post} />}
        <View style={classes("flex gap-5")}>
          <View style={classes("flex-row")}>
            <Base size={30} isBold wordBreak numberOfLines={1} style={classes("lh-36")}>
              <PostTitle post={post} {...search} />
            </Base>
            {isPostedToday(post) && (
              <View style={classes("w-10 h-10 rounded-5 bg-red ml-7 mt-1")} />
            )}
          </View>
          <PostCenter post={post} />
          {price > 0 && (
            <Base size={28} isBold color={palette.red} style={classes("lh-34")}>
              {KrCurrency(price)}원
            </Base>
          )}
          <View style={classes("flex-row align-center mt-auto")}>
            <AuthorBadge author={post} />
            <Base size={24} wordBreak numberOfLines={1} color={palette.stone700}>
              {post.nick_name}
            </Base>
            <Base size={24} color={palette.stone700} style={classes("ml-8 mr-auto pr-10")}>
              {getRegDate(post)}
            </Base>
            <PostCounts post={post} />
          </View>
        </View>
      </View>
      <PostExcerpt post={post} {...search} style={classes("mt-20 lh-31")} />
    </ScaleButton>
  );
}

function Thumbnail({ post: { file_path, is_notice, status } }: { post: BuyPost }) {
  // A notice without a picture gets no thumbnail and its text takes the full width; another post
  // without one gets the drawn placeholder.
  if (!file_path && is_notice === "T") return null;
  // The lookup is made without a fallback, so the badge is optional: "1" finds the reserved entry,
  // while 0, null (which converts to 0) and undefined (NaN) find none and leave the picture bare.
  const badge = STATUS_CONFIG[Number(status)];
  const square = classes("w-160 h-160 rounded-20");

  return (
    <View>
      {file_path ? (
        <Picture source={asset(file_path, { w: 480 })} style={square} />
      ) : (
        <View style={[square, classes("flex-center"), { backgroundColor: "#ECF3FF" }]}>
          <BallAndPins width={90} height={42} />
        </View>
      )}
      {badge && (
        <View
          style={[
            classes("absolute top-10 left-10 w-104 h-50 rounded-10 flex-center"),
            { backgroundColor: badge.bg },
          ]}
        >
          <Base size={24} color={palette.white}>
            {badge.label}
          </Base>
        </View>
      )}
    </View>
  );
}

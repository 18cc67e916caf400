/*
 * Renders a club's post as a large card: a picture panel on top, then title, byline, comment
 * bubble and excerpt. The whole card is one button that opens the post. Props beyond post and
 * style go to both the title and the excerpt, so the two treat a search alike. The panel and its
 * chips only draw what the post holds and leave out what is missing.
 */
import { LinearGradient } from "expo-linear-gradient";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { isDeletedByOther, type PostCardBase } from "@/ui/cards/post";
import { PostExcerpt } from "@/ui/cards/PostExcerpt";
import { CommentBubble, DeletedPost, NewMark } from "@/ui/cards/PostMarks";
import { SmallByline } from "@/ui/cards/PostRow";
import { PostTitle } from "@/ui/cards/PostTitle";
import { ScaleButton } from "@/ui/ScaleButton";

import { ClubPicture } from "./ClubPicture";
import { OfficialSeal } from "./OfficialSeal";

interface PublicityCard2Props extends PostCardBase {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** A club presents itself: its picture across the whole width, and the post under it. */
export function PublicityCard2({ post, style, ...search }: PublicityCard2Props) {
  // A post deleted by someone else loses the panel too, not just its text.
  if (isDeletedByOther(post)) return <DeletedPost style={style} />;

  const { board_idx, post_idx } = post;

  return (
    <ScaleButton
      scale={0.98}
      style={style}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      <ClubPanel post={post} />
      <View style={classes("flex-row align-center mt-20")}>
        <View style={classes("flex gap-8")}>
          <View style={classes("flex-row align-center")}>
            <Base size={30} isBold wordBreak numberOfLines={1} style={classes("lh-40")}>
              <PostTitle post={post} {...search} />
            </Base>
            <NewMark post={post} />
          </View>
          <SmallByline post={post}>
            <Base size={24} color={palette.gray200} style={classes("ml-10")}>
              / 조회 {post.hit ?? 0}
            </Base>
          </SmallByline>
        </View>
        <CommentBubble post={post} />
      </View>
      <PostExcerpt post={post} {...search} style={classes("mt-10")} />
    </ScaleButton>
  );
}

/**
 * Later children paint over earlier ones, so the order matters: picture, then the shade, then seal
 * and chips. The shade runs from clear to black over the lowest 120 of 348 units, which keeps the
 * white chips readable on bright pictures. Hidden overflow cuts the picture to the rounded
 * corners. The place is built from sido and gugun with empty text for a missing part, so with
 * neither set the chip vanishes.
 */
function ClubPanel({ post }: { post: BoardPost }) {
  return (
    <View style={[classes("h-348 rounded-20"), { overflow: "hidden" }]}>
      <ClubPicture post={post} style={[classes("h-348"), { width: "100%" }]} />
      <LinearGradient
        colors={["#00000000", "#000000"]}
        style={classes("position-absolute left-0 right-0 bottom-0 h-120")}
      />
      {post.is_offi === "T" && (
        <View style={classes("position-absolute left-20 top-20")}>
          <OfficialSeal />
        </View>
      )}
      <View style={classes("position-absolute left-20 right-20 bottom-20 flex-row gap-10")}>
        <Chip text={post.club_name} outline={palette.white} />
        <Chip text={`${post.sido ?? ""}${post.gugun ?? ""}`} />
        <Chip text={post.center_name} />
      </View>
    </View>
  );
}

/**
 * The default outline is white with an alpha of 0x59, 89/255 or about 35%, so a chip given a solid
 * outline stands out.
 */
function Chip({ text, outline = "#ffffff59" }: { text?: string | null; outline?: string }) {
  // Null, undefined and empty text give no chip, and so no gap in the row.
  if (!text) return null;
  // Only texts of more than 6 characters may shrink when the row is too narrow: one of 6 keeps its
  // width, one of 7 is cut to fit.
  return (
    <View
      style={[
        classes("h-48 px-16 rounded-24 border-2 justify-center"),
        { borderColor: outline, flexShrink: text.length > 6 ? 1 : 0 },
      ]}
    >
      <Base size={22} isBold color="white" wordBreak numberOfLines={1}>
        {text}
      </Base>
    </View>
  );
}

/*
 * Draws the part of a post between its author's row and the social bar: the center and club cards,
 * a notice on reported posts, then the body, photos and tags. The caller's `renderExtras` is asked
 * for three places along the way, so the pieces of single boards slot in without being known here.
 * Nothing keeps state: what appears follows from `post` and the width of the window.
 */
import type { ReactNode } from "react";
import { useWindowDimensions, View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { getYoutubeID } from "@/core/utils/format";
import { CenterCard } from "@/features/centers/shared/CenterCard";
import { Base } from "@/ui/Base";
import { ClubCard } from "@/ui/cards/ClubCard";
import { YoutubePlayer } from "@/ui/content/YoutubePlayer";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { lazyComponent } from "@/ui/lazyScreen";

import { PostPhotos, PostText } from "../shared/PostContent";
import { specialNumberOf } from "../special/marker";
import type { BoardPost } from "../types";
import type { Extra } from "./extras";
import { tagsOf } from "./rules";

/**
 * The import sits inside a function, so loading the article doesn't yet pull in the module of
 * special posts.
 */
const SpecialPost = lazyComponent(() => import("../special/SpecialPost"));

interface PostArticleProps {
  post: BoardPost;
  /**
   * `besideCenter` is asked for only when the post has a center, so an extra there can't appear
   * without the card.
   */
  renderExtras: (place: Extra["place"]) => ReactNode;
}

/** All that stands between the author's row and the social bar. */
export function PostArticle({ post, renderExtras }: PostArticleProps) {
  const { centerInfo, club_idx } = post;
  return (
    <>
      <View style={classes("px-30")}>
        {renderExtras("underAuthor")}
        {centerInfo?.center_idx ? (
          <View style={classes("flex-row align-center mt-12")}>
            <View style={classes("flex")}>
              <CenterCard center={centerInfo} />
            </View>
            {renderExtras("besideCenter")}
          </View>
        ) : null}
        {club_idx ? (
          <ClubCard
            club={{ ...post, club_idx, club_name: post.club_name ?? "" }}
            style={classes("mt-12")}
          />
        ) : null}
        {post.is_report === "T" && <ReportNotice />}
      </View>
      {renderExtras("aboveBody")}
      <Body post={post} />
      {post.is_blind !== "T" && <PostPhotos boardFile={post.boardFile} />}
      <Tags tags={tagsOf(post.tag)} />
    </>
  );
}

/**
 * Tells three kinds of body apart. The video board is tested first: there `content` is what the
 * YouTube id is taken from, and it is never drawn as text.
 */
function Body({ post }: { post: BoardPost }) {
  // Read ahead of the branch because hooks must run on every render, though only the video needs
  // it. At 16:9 a window 400 wide gives a player 225 high.
  const { width } = useWindowDimensions();
  if (post.board_idx === BOARD_ID.VIDEO) {
    return (
      <View style={classes("mt-40 bg-black")}>
        <YoutubePlayer id={getYoutubeID(post.content)} width={width} height={(width * 9) / 16} />
      </View>
    );
  }
  // A falsy number marks an ordinary post, which is shown as text.
  const special = specialNumberOf(post);
  return special ? <SpecialPost number={special} /> : <PostText content={post.content} />;
}

/**
 * On the 28 by 28 grid below: a triangle, a stroke inside it, and a line only 0.1 long that serves
 * as the dot of the exclamation mark.
 */
const warning: Shape[] = [{ line: "M14 3.5L26 24.5H2ZM14 11.5V17M14 20.7V20.8" }];

function ReportNotice() {
  return (
    <View style={classes("flex-row align-center justify-flex-end gap-8 mt-20")}>
      <Base size={20} isBold>
        신고가 접수된 게시물입니다.
      </Base>
      <Drawing
        shapes={warning}
        grid={[28, 28]}
        width={vw(28)}
        height={vw(28)}
        color={palette.red}
      />
    </View>
  );
}

function Tags({ tags }: { tags: string[] }) {
  // An empty row would still take up its top margin.
  if (tags.length === 0) return null;
  return (
    <View role="list" style={classes("flex-row flex-wrap gap-12 mx-30 mt-30")}>
      {tags.map((tag, index) => (
        <View
          key={index}
          role="listitem"
          style={classes("flex-shrink px-22 py-10 rounded-30 bg-light-sky")}
        >
          <Base color={palette.blue}>{tag}</Base>
        </View>
      ))}
    </View>
  );
}

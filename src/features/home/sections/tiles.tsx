/*
 * Draws the narrow tiles of the competition and club-publicity strips from board posts. Both share
 * the picture, the place lines and the way to open a post; a competition tile may lead to the
 * competition instead. The competition title also measures itself with a hidden copy to decide
 * where the dot of a new post goes.
 */
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { asset, dummy } from "@/core/utils/images";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { isPostedToday } from "@/ui/cards/post";
import { NewMark, RegistrationMark } from "@/ui/cards/PostMarks";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

/**
 * Used both to style the title and to turn its measured height into a line count, so the two must
 * stay equal.
 */
const LINE_HEIGHT = 38;
const TITLE_LINES = 3;

const openPost = ({ board_idx, post_idx }: BoardPost) =>
  navigate("PostsNavigation", { board_idx, post_idx });

/** Only a member is led to the competition that a post announces; a guest gets the post. */
export function CompetitionTile({ post }: { post: BoardPost }) {
  const user = useUser();
  const { collabo } = post;

  function open() {
    // Without a user or a linked competition id the press falls back to the post. Otherwise the
    // post's id travels along with the competition's.
    if (!user || !collabo?.competitionId) return openPost(post);
    const params = { leagueId: collabo.competitionId, postId: post.post_idx };
    navigate("LeagueNavigation", { screen: "Show", params });
  }

  // The registration mark is left out for "yet" and for posts without a competition. Of the
  // remaining values, only "open" is shown as open.
  return (
    <ScaleButton style={classes("w-240")} onPress={open}>
      <TilePicture path={post.file_path} width={480} kind="center" />
      {collabo && collabo.progress !== "yet" ? (
        <View style={classes("absolute top-12 left-12")}>
          <RegistrationMark isOpen={collabo.progress === "open"} />
        </View>
      ) : null}
      <CompetitionTitle title={post.title} isNew={isPostedToday(post)} />
      <Place post={post} />
    </ScaleButton>
  );
}

/** The dot of a new post follows the title, or stands in the corner where the title is cut. */
function CompetitionTitle({ title, isNew }: { title: string; isNew: boolean }) {
  // Zero until the hidden copy is laid out, so a new post starts with its dot behind the title.
  const [lines, setLines] = useState(0);
  // A measured height of 152 against 38 gives 4 lines, more than 3, so the dot moves to the
  // corner; 114 gives 3 and it stays in the text.
  const isCut = lines > TITLE_LINES;
  const line = classes(`lh-${LINE_HEIGHT}`);
  // The transparent copy has the same width and font but no line limit, so its height tells the
  // full length. It is absolute and takes no room, and the frame clips what hangs over. It leaves
  // out the dot, so moving the dot cannot change the measurement and cause a loop. Rounding
  // absorbs small differences in layout height.
  return (
    <View style={classes("mt-16 overflow-hidden")}>
      <Base size={28} isBold numberOfLines={TITLE_LINES} style={line}>
        {title}
        {isNew && !isCut && (
          <Base size={16} color={palette.red} aria-hidden>
            {"\u00A0●"}
          </Base>
        )}
      </Base>
      {isNew && (
        <Base
          aria-hidden
          size={28}
          isBold
          style={[line, classes("absolute left-0 right-0 opacity-0")]}
          onLayout={({ nativeEvent }) =>
            setLines(Math.round(nativeEvent.layout.height / vw(LINE_HEIGHT)))
          }
        >
          {title}
        </Base>
      )}
      {isNew && isCut && (
        <View style={classes("absolute right-0 bottom-0 w-10 h-10 rounded-5 bg-red")} />
      )}
    </View>
  );
}

/**
 * The picture is the club's symbol rather than the post's file, with the club's name on a dark
 * band across its foot. The outer rounded frame clips the band's corners.
 */
export function PublicityTile({ post }: { post: BoardPost }) {
  return (
    <ScaleButton style={classes("w-240")} onPress={() => openPost(post)}>
      <View style={classes("rounded-20 overflow-hidden")}>
        <TilePicture path={post.symbol} width={800} kind="club" />
        <NewMark post={post} style={classes("absolute top-12 right-12")} />
        <View
          style={[
            classes("absolute left-0 right-0 bottom-0 h-52 px-12 justify-center"),
            { backgroundColor: "rgba(0, 0, 0, 0.5)" },
          ]}
        >
          <Base size={24} isBold color="white" numberOfLines={1} style={classes("text-center")}>
            {post.club_name}
          </Base>
        </View>
      </View>
      <Base size={28} isBold numberOfLines={2} style={classes(`mt-16 lh-${LINE_HEIGHT}`)}>
        {post.title}
      </Base>
      <Place post={post} />
    </ScaleButton>
  );
}

interface TilePictureProps {
  path?: string | null;
  /** In pixels, as asked of the image host. */
  width: number;
  kind: "club" | "center";
}

function TilePicture({ path, width, kind }: TilePictureProps) {
  // The initializer runs once per mounted tile, so later renders keep the same placeholder.
  const [placeholder] = useState(() => dummy(kind));
  return (
    <Picture
      source={path ? asset(path, { w: width }) : undefined}
      fallback={placeholder}
      style={classes("w-240 h-240 rounded-20")}
    />
  );
}

/**
 * Missing parts are dropped before joining, so a post with only one of the two regions gets no
 * stray space.
 */
function Place({ post: { center_name, sido, gugun } }: { post: BoardPost }) {
  return (
    <View style={classes("mt-6")}>
      <Base size={26} color={palette.blue} numberOfLines={1} style={classes("lh-36")}>
        {center_name}
      </Base>
      <Base size={26} color={palette.stone700} numberOfLines={1} style={classes("lh-36")}>
        {[sido, gugun].filter(Boolean).join(" ")}
      </Base>
    </View>
  );
}

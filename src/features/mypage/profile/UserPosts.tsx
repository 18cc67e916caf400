/*
 * Shows three counts from one summary request, each a button to the matching tab of the member's
 * posts. The arrow in the heading opens the first tab. Boxes and tabs are tied together by
 * `UsersPostsTab`, so renaming a tab there makes the compiler point to the boxes here.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { CountUp } from "@/ui/loading/CountUp";
import { ScaleButton } from "@/ui/ScaleButton";

import type { UsersPostsTab } from "../posts/types";
import { postsSummaryQuery } from "./queries";

/**
 * The `screen` parameter is how React Navigation picks a screen inside a nested navigator; here it
 * is the tab to open.
 */
const openTab = (screen: UsersPostsTab) => navigate("UsersPosts", { screen });

/** How much the member wrote, commented on and liked. */
export function UserPosts() {
  // No loading or error state is drawn: until an answer comes, the boxes show 0.
  const { data } = useQuery(postsSummaryQuery());

  return (
    <View style={classes("bg-white rounded-40 px-40")}>
      <View style={classes("h-104 flex-row align-center justify-space-between")}>
        <Base size={30} isBold>
          나의 활동내역
        </Base>
        <ScaleButton aria-label="나의 활동내역 보기" hitSlop={10} onPress={() => openTab("Posts")}>
          <SmallIcon type="arrow-right" size={vw(28)} fill={palette.gray200} />
        </ScaleButton>
      </View>
      <View style={classes("h-2 bg-gray100")} />
      <View style={classes("flex-row")}>
        <UserPostsInfoBox label="게시물" count={data?.postsCount} screen="Posts" />
        <UserPostsInfoBox label="댓글" count={data?.commentsCount} screen="Comments" />
        <UserPostsInfoBox label="관심글" count={data?.likesCount} screen="Likes" />
      </View>
    </View>
  );
}

/**
 * The count is undefined before the answer and may be null within it.
 */
interface UserPostsInfoBoxProps {
  label: string;
  count?: number | null;
  screen: UsersPostsTab;
}

/**
 * Both missing cases count as 0, so `CountUp` gets a number from the first render and a new `max`
 * once the summary arrives.
 */
function UserPostsInfoBox({ label, count, screen }: UserPostsInfoBoxProps) {
  return (
    <ScaleButton style={classes("flex align-center py-32 gap-8")} onPress={() => openTab(screen)}>
      <Base size={28}>
        <Base size={38} isBold color={palette.blue}>
          <CountUp max={count ?? 0} />
        </Base>
        건
      </Base>
      <Base size={26} color={palette.stone700}>
        {label}
      </Base>
    </ScaleButton>
  );
}

/*
 * Loads the competition named by the route and lays out its page, or leaves the screen when there
 * is none to show. Loading is drawn until the data arrives, and the parts that need it are mounted
 * only then. If the fetch ends without data, an effect goes to the post given in the route, or
 * else shows a message and goes back.
 */
import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { BOARD_ID } from "@/core/boards";
import { goBackOrHome, replace } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import { FloatingFooterScrollArea } from "@/ui/lists/FloatingFooterScrollArea";
import { Loading } from "@/ui/loading/Loading";
import { KaKaoShareButton } from "@/ui/share/KaKaoShareButton";

import { FinalJoinModal } from "../final/FinalJoinModal";
import { leagueQuery } from "../queries";
import type { LeagueStackRoutes } from "../routes";
import { LeagueFacts } from "./LeagueFacts";
import { LeagueGroups } from "./LeagueGroups";
import { LeagueHead, LeagueMainCenter, LeagueTags } from "./LeagueHead";
import { LeagueRegistButton } from "./LeagueRegistButton";

export function Show({ route }: StackScreenProps<LeagueStackRoutes, "Show">) {
  // An id that cannot be read becomes 0, which keeps the query switched off.
  const leagueId = parseId(route.params?.leagueId) ?? 0;
  const postId = parseId(route.params?.postId);
  const query = useQuery({ ...leagueQuery(leagueId), enabled: leagueId > 0 });
  const league = query.data;

  // The switched-off query is never fetched, so 0 is tested by itself. Cached data keeps the page
  // open even if a later fetch fails.
  const isMissing = !league && (leagueId === 0 || (query.isFetched && !query.isFetching));
  // The hook comes before && so that it runs on each render. Without the focus test, a screen
  // lying beneath another could navigate away from the one in front.
  const mustLeave = useIsFocused() && isMissing;
  // As an effect event it sees the current postId and error without making the effect run again
  // when they change.
  const leave = useEffectEvent(() => {
    if (postId) {
      const post = { board_idx: BOARD_ID.COMPETITION, post_idx: String(postId) };
      return replace("PostsNavigation", post);
    }
    // With id 0 or an empty answer there is no error to quote, hence the fixed text.
    flash(query.isError ? messageOf(query.error) : "존재하지 않는 대회입니다.");
    goBackOrHome();
  });
  useEffect(() => {
    if (mustLeave) leave();
  }, [mustLeave]);

  // The key on LeagueGroups remounts it for another id. useLiveGroups keeps its last list in
  // state, and would otherwise go on showing the former competition's groups.
  return (
    <View style={classes("flex bg-sky100")}>
      {league ? (
        <FloatingFooterScrollArea
          bounces={false}
          FloatingComponent={<LeagueRegistButton league={league} />}
        >
          <LeagueHead league={league} />
          <View style={classes("px-30 gap-30 pb-200")}>
            <LeagueMainCenter center={league.center} />
            <LeagueTags tags={league.tags} />
            <LeagueGroups key={leagueId} leagueId={leagueId} title={league.title} />
            <LeagueFacts league={league} />
            <KaKaoShareButton />
          </View>
        </FloatingFooterScrollArea>
      ) : (
        <Loading />
      )}
      {league ? <FinalJoinModal leagueId={leagueId} /> : null}
    </View>
  );
}

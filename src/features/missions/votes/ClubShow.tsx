/*
 * Shows a club vote: a searchable ranking with the mission, the member's own clubs and the search
 * field as its header. Pages from the query and live rows are merged by liveRanking before the
 * list sees them. A vote starts in VoteMyClub, which puts the chosen club into the voteClub slice;
 * the confirm modal at the end of the page reads that slice and hands the club to the vote sheet.
 */
import { useEffect, useState } from "react";
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { myVoteClubsAsync } from "@/core/store/slices/myVoteClubs";
import { modalHide } from "@/core/store/slices/voteClub";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { FormFrame, FormScrollView } from "@/ui/fields/FormPage";
import { InputSearch } from "@/ui/fields/InputSearch";
import { PagedList } from "@/ui/lists/PagedList";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { MissionCarousel } from "../shared/MissionCarousel";
import { MissionContents as VoteContents } from "../shared/MissionContents";
import type { MissionInfo, VoteClubRow } from "../types";
import { Emblem, Place } from "./cardParts";
import { clubBallot, clubRanking, invalidateVotes } from "./queries";
import { liveRanking } from "./rules";
import { useLiveRows } from "./useLiveRows";
import { VoteMyClub } from "./VoteMyClub";
import { VoteSheet } from "./VoteSheet";

/** The page of a mission in which members vote for their clubs, with the live ranking of all. */
export function ClubShow({ mission }: { mission: MissionInfo }) {
  const dispatch = useAppDispatch();
  // Part of the query below, so a new keyword asks for a different ranking instead of filtering
  // the rows already loaded.
  const [keyword, setKeyword] = useState("");
  const list = useInfiniteList(clubRanking(mission.id, keyword));
  // VoteMyClub calls the same hook with another callback: this ranking is refreshed by
  // invalidating queries, the member's own clubs by a store request.
  const live = useLiveRows(mission.id, () => invalidateVotes(mission.id));
  // Only the rows of `list` are replaced by these; its paging and status go to PagedList
  // unchanged.
  const rows = liveRanking(list.rows, live);

  // The store outlives this page, so a club left in the slice by an earlier visit could bring up
  // the sheet unasked. Hiding it on mount prevents that.
  useEffect(() => {
    dispatch(modalHide());
  }, [dispatch]);

  // The header is passed as an element and not as an inline component. An inline function would be
  // a new component type on each render, so typing in the search field would remount it and lose
  // the focus.
  return (
    <FormFrame clearance={300}>
      <PagedList
        list={{ ...list, rows }}
        renderScrollComponent={FormScrollView}
        onEndReachedThreshold={0.4}
        ListHeaderComponent={
          <>
            <MissionCarousel mission={mission} />
            <VoteContents mission={mission} />
            <VoteMyClub mission={mission} />
            <VoteSearchInput keyword={keyword} setKeyword={setKeyword} />
          </>
        }
        renderItem={({ item, index }) => (
          <VoteRankingCard item={{ ...item, index, length: rows.length }} />
        )}
        empty={
          <Base size={28} color={palette.gray200} style={classes("pt-100 pb-300 text-center")}>
            검색 결과가 없습니다.
          </Base>
        }
      />
      <VoteClubConfirmModal missionId={mission.id} />
    </FormFrame>
  );
}

function VoteSearchInput(search: { keyword: string; setKeyword: (keyword: string) => void }) {
  return (
    <View style={classes("mx-28 mt-34 mb-20 gap-20")}>
      <Base role="heading" size={36} isBold style={classes("ml-10")}>
        랭킹
      </Base>
      <InputSearch {...search} placeholder="클럽명을 검색해주세요." />
    </View>
  );
}

/**
 * `index` and `length` decide only the rounded corners, while the place and the crown follow the
 * club's `rank`. A single search hit with rank 12 is rounded at both ends, shows 12 and wears no
 * crown. As more pages load, the lower corners move to the new last row.
 */
function VoteRankingCard({ item }: { item: VoteClubRow & { index: number; length: number } }) {
  return (
    <Pressable
      role="button"
      testID="ranked-club"
      style={[
        classes("flex-row align-center gap-20 mx-28 pl-24 pr-36 py-16 bg-white"),
        item.index === 0 && classes("pt-36 rounded-top-left-40 rounded-top-right-40"),
        item.index === item.length - 1 &&
          classes("pb-36 rounded-bottom-left-40 rounded-bottom-right-40"),
      ]}
      onPress={() => navigate("ClubsNavigation", { club_idx: item.clubId })}
    >
      <Place>{item.rank}</Place>
      <Emblem
        source={item.symbol ? asset(item.symbol) : undefined}
        size={88}
        hasCrown={item.rank === 1}
      />
      <Base size={28} numberOfLines={1} style={classes("flex")}>
        {item.clubName}
      </Base>
      <Base size={28} isBold color={palette.blue}>
        {KrCurrency(item.votes)}
      </Base>
    </Pressable>
  );
}

/**
 * VoteSheet is shared by way of functions: `nameOf` and `idOf` tell it where a club keeps its name
 * and id, and `ballot` ties it to this mission.
 */
function VoteClubConfirmModal({ missionId }: { missionId: number }) {
  const dispatch = useAppDispatch();
  // The choice is made in another component, so the slice is the only link between the pressed
  // card and this sheet.
  const voteClub = useAppSelector((state) => state.voteClub.voteClub);
  const close = () => void dispatch(modalHide());

  return (
    <VoteSheet
      record={voteClub}
      nameOf={(club) => club.clubName}
      idOf={(club) => club.clubId}
      ballot={clubBallot(missionId)}
      showsStanding={() => true}
      onClose={close}
      onAttempt={() => {
        // The sheet is closed without waiting for the request that follows. The member's clubs
        // live in a store slice, so they are asked for again here to bring their votes up to date.
        close();
        dispatch(myVoteClubsAsync.request({ missionId }));
      }}
    />
  );
}

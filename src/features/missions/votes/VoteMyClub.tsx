/*
 * Lists the member's own clubs in a mission, each with its vote and certificate buttons. The rows
 * live in the myVoteClubs slice and are requested on focus, from the time stamp, on retry and by
 * the live-rows hook; withLiveRow then lays the live figures over each club before it is drawn.
 * Voting goes no further here than putting the club into the voteClub slice, where the page's
 * confirm modal picks it up.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { modalShow, type VoteClub } from "@/core/store/slices/voteClub";
import { myVoteClubsAsync } from "@/core/store/slices/myVoteClubs";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";
import { SnapShotModal } from "@/ui/modals/SnapShotModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { AsOfStamp } from "../shared/AsOfStamp";
import type { MissionInfo } from "../types";
import { Emblem, Place, VOTE_CARD, VoteButtons } from "./cardParts";
import { Certificate } from "./Certificate";
import { withLiveRow } from "./rules";
import { useLiveRows } from "./useLiveRows";

/** The member's own clubs: the only ones they can vote for. */
export function VoteMyClub({ mission }: { mission: MissionInfo }) {
  const dispatch = useAppDispatch();
  const { clubs, hasFailed } = useAppSelector((state) => state.myVoteClubs);
  // Others fetch them, too: the sheet does after each vote.
  const [counted, setCounted] = useState({ clubs, asOf: now() });
  // Setting state while rendering makes React render again at once, before the old time is shown.
  // The comparison is by identity and ends the loop, as the second pass finds the same array.
  if (counted.clubs !== clubs) setCounted({ clubs, asOf: now() });
  const missionId = mission.id;

  // Shared by the stamp, the retry button and the live hook. It is a new function on each render,
  // which is why the effect below dispatches for itself: as a dependency it would set off a
  // request after every render.
  const getVoteMyClubs = () => void dispatch(myVoteClubsAsync.request({ missionId }));
  const live = useLiveRows(missionId, getVoteMyClubs);

  // Also on coming back: another club vote, opened on top of this one, fills the same slice.
  const isFocused = useIsFocused();
  // Runs on losing the focus as well, but then sends nothing.
  useEffect(() => {
    if (isFocused) dispatch(myVoteClubsAsync.request({ missionId }));
  }, [isFocused, missionId, dispatch]);

  // The failure notice appears only when there are no rows, so clubs loaded earlier stay in view
  // if a later request fails. In the card's record the mission is spread last and wins wherever
  // both have a field of the same name.
  return (
    <View style={classes("mx-28 mt-10")}>
      <AsOfStamp time={counted.asOf} onRefresh={getVoteMyClubs} />
      {clubs.length === 0 &&
        (hasFailed ? (
          <FailedSection onRetry={getVoteMyClubs}>가입한 클럽을 불러오지 못했습니다.</FailedSection>
        ) : (
          <NoClubs />
        ))}
      {clubs.map((club) => (
        <VoteClubCard key={club.clubId} missionClub={{ ...withLiveRow(club, live), ...mission }} />
      ))}
    </View>
  );
}

function NoClubs() {
  // An empty list alone does not prove that the member has no club, as it may simply not have been
  // answered yet. Nothing is shown until `isKnown` is set, so the invitation to join does not
  // flash up during the first load.
  const isKnown = useAppSelector((state) => state.myVoteClubs.isKnown);
  if (!isKnown) return null;
  return (
    <View style={classes(`${VOTE_CARD} p-36`)}>
      <View style={classes("flex gap-6")}>
        <Base size={30} isBold>
          가입된 클럽이 없습니다.
        </Base>
        <Base color={palette.stone700}>근처 볼링클럽에 가입해보세요!</Base>
      </View>
      <ScaleButton
        style={classes("w-160 h-70 rounded-35 flex-center bg-blue")}
        onPress={() => navigate("ClubsIndex")}
      >
        <Base color={palette.white}>클럽보기</Base>
      </ScaleButton>
    </View>
  );
}

/**
 * `missionClub` carries the club's and the mission's fields in one object, so it can be dispatched
 * whole as the vote's record and also fill the certificate.
 */
function VoteClubCard({ missionClub }: { missionClub: VoteClub }) {
  const dispatch = useAppDispatch();
  const [isCertificateOpen, setCertificateOpen] = useState(false);
  const { symbol } = missionClub;
  const hasVoted = missionClub.myvotes > 0;

  // The button reacts even without a vote and explains with a message why there is no certificate.
  // An item's card passes no handler in that case.
  function openCertificate() {
    if (hasVoted) setCertificateOpen(true);
    else flash("대상에게 투표하신 후에 인증서 확인이 가능합니다.");
  }

  return (
    <View testID="my-club" style={classes(VOTE_CARD)}>
      <Place>{missionClub.rank}</Place>
      <Emblem source={symbol ? asset(symbol, { w: 300 }) : undefined} size={120} />
      <View style={classes("flex gap-4")}>
        <Base size={28} isBold numberOfLines={2}>
          {missionClub.clubName}
        </Base>
        <Base color={palette.blue}>{missionClub.votes}</Base>
      </View>
      <VoteButtons
        record={missionClub}
        isEnded={missionClub.progress === "close"}
        hasVoted={hasVoted}
        onVote={() => dispatch(modalShow({ voteClub: missionClub }))}
        onCertificate={openCertificate}
      />
      <SnapShotModal isVisible={isCertificateOpen} onCancel={() => setCertificateOpen(false)}>
        <VoteClubCertification missionClub={missionClub} />
      </SnapShotModal>
    </View>
  );
}

function VoteClubCertification({ missionClub }: { missionClub: VoteClub }) {
  // The club's fields have other names than the certificate's props, so `clubName` and `myvotes`
  // are passed on by hand; title, rank and votes come with the spread. At 5 pins a vote, 3 votes
  // read as "15개".
  const { clubName, myvotes, needBluepin } = missionClub;
  return (
    <Certificate
      {...missionClub}
      name={clubName}
      myVotes={myvotes}
      pinsText={`${needBluepin * myvotes}개`}
    />
  );
}

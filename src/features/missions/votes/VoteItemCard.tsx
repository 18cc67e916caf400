/*
 * Shows one item of a mission's vote with its place, picture, result and buttons. Results and
 * crown stay hidden until the mission has ended or the member has voted in it. Pressing vote only
 * puts the item into the voteItem slice, while the certificate is opened by state of this card.
 */
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { modalShow } from "@/core/store/slices/voteItem";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { SnapShotModal } from "@/ui/modals/SnapShotModal";

import type { MissionInfo, VoteItemRow, VoteTotals } from "../types";
import { Emblem, Place, VOTE_CARD, VoteButtons } from "./cardParts";
import { Certificate } from "./Certificate";
import { percentOf } from "./rules";

/** An item's row over its mission's fields: `id` is the item's. */
interface ItemRecord extends MissionInfo, VoteItemRow {
  /**
   * Position in the list from 0, shown as place 1 and up. It is separate from `rank`, which only
   * decides the crown.
   */
  index: number;
  totalVotes: VoteTotals;
  isEnded: boolean;
}

export function VoteItemCard({ item }: { item: ItemRecord }) {
  const dispatch = useAppDispatch();
  const [isCertificateOpen, setCertificateOpen] = useState(false);
  const { votes, totalVotes, isEnded } = item;
  // The count may come as text, so it is converted before comparing: "3" counts as voted, "0" does
  // not.
  const hasVoted = Number(item.myVotes) > 0;
  // Looks at the member's total and not at this item's votes, so voting for one item reveals the
  // results of the others too. A missing total becomes NaN, which is not above 0, and the results
  // stay hidden.
  const showsResults = isEnded || Number(totalVotes?.myTotal) > 0;

  // While results are hidden, a single space holds their line, so the card keeps its height when
  // they appear.
  return (
    <View testID="vote-item" style={classes(VOTE_CARD)}>
      <Place>{item.index + 1}</Place>
      <Emblem
        source={item.uri ? asset(item.uri, { w: 300 }) : undefined}
        size={120}
        hasCrown={showsResults && item.rank === 1}
      />
      <View style={classes("flex gap-4")}>
        <Base size={28} isBold numberOfLines={2}>
          {item.name}
        </Base>
        <Base color={palette.blue}>
          {showsResults ? `${KrCurrency(votes)} / ${percentOf(votes, totalVotes?.total)}%` : " "}
        </Base>
      </View>
      <VoteButtons
        record={item}
        isEnded={isEnded}
        hasVoted={hasVoted}
        onVote={() => dispatch(modalShow({ voteItem: item }))}
        onCertificate={hasVoted ? () => setCertificateOpen(true) : undefined}
      />
      <SnapShotModal isVisible={isCertificateOpen} onCancel={() => setCertificateOpen(false)}>
        <VoteCertification item={item} />
      </SnapShotModal>
    </View>
  );
}

function VoteCertification({ item }: { item: ItemRecord }) {
  // Given after the spread, the converted number replaces the record's own `myVotes`. At 3 pins a
  // vote, 4 votes read as "12 개".
  const myVotes = Number(item.myVotes);
  return <Certificate {...item} myVotes={myVotes} pinsText={`${item.needBluepin * myVotes} 개`} />;
}

/*
 * Draws the selected group on a coloured card, with the member's own entry under the group's start
 * and title. The entry comes in as a prop and leads to a retry row, a busy blank, a note that
 * there is none, or the member's row. Once there is an entry, `InfoCard` asks for its invitation
 * to the final and chooses the text to match.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";
import { Picture } from "@/ui/media/Picture";

import { finalGroupQuery } from "../final/queries";
import { invitationText } from "../final/texts";
import { LeagueGradient } from "../LeagueGradient";
import type { LeagueGroupItem } from "../types";
import { Average, NameAndHandicaps } from "./entryPieces";
import { formatStart } from "./format";
import type { LeagueGroupMember } from "./types";

interface GroupCardProps {
  leagueId: number;
  leagueTitle?: string;
  group: LeagueGroupItem;
  my?: LeagueGroupMember | null;
  isLoading: boolean;
  /** Given when the own entry could not be fetched. */
  onRetry?: () => void;
}

/** The selected group, and the member's own entry in it. */
export function GroupCard({
  leagueId,
  leagueTitle,
  group,
  my,
  isLoading,
  onRetry,
}: GroupCardProps) {
  // `onRetry` takes precedence over `MyCard`, which would otherwise report a failed fetch as a
  // missing application. The class changes from `nh-340` to `nh-550` with an entry, to make room
  // for `InfoCard`.
  return (
    <LeagueGradient style={classes(`mt-30 p-30 gap-20 rounded-40 ${my ? "nh-550" : "nh-340"}`)}>
      <GroupInfo leagueTitle={leagueTitle} startedAt={group.startedAt} title={group.title} />
      {onRetry ? (
        <View style={classes("rounded-24 bg-white")}>
          <FailedSection onRetry={onRetry}>신청 내역을 불러오지 못했습니다.</FailedSection>
        </View>
      ) : (
        <MyCard my={my} isLoading={isLoading} />
      )}
      {my && <InfoCard leagueId={leagueId} my={my} />}
    </LeagueGradient>
  );
}

function GroupInfo(props: { leagueTitle?: string; startedAt: string; title: string }) {
  return (
    <View style={classes("px-10 gap-4")}>
      <Base size={34} isBold color={palette.white} numberOfLines={1}>
        {props.leagueTitle}
      </Base>
      <Base size={28} color={palette.white} numberOfLines={1}>
        {formatStart(props.startedAt)}
      </Base>
      <Base size={28} color={palette.white} numberOfLines={1}>
        {props.title}
      </Base>
    </View>
  );
}

function MyCard({ my, isLoading }: Pick<GroupCardProps, "my" | "isLoading">) {
  const card = classes(
    "nh-140 mt-auto px-30 py-20 rounded-24 bg-white flex-row flex-center gap-20",
  );
  // While loading, the card stays blank and is marked busy, so that it does not claim a missing
  // application before the answer is in.
  if (!my) {
    return (
      <View aria-busy={isLoading} style={card}>
        {!isLoading && (
          <Base size={28} color={palette.stone700}>
            신청 내역이 없습니다.
          </Base>
        )}
      </View>
    );
  }
  return (
    <View style={card}>
      <Picture source={picture(my)} fallback={picture()} style={classes("w-90 h-90 rounded-45")} />
      <View style={classes("flex")}>
        <NameAndHandicaps entry={my} />
      </View>
      <Average average={my.average} />
    </View>
  );
}

function InfoCard({ leagueId, my }: { leagueId: number; my: LeagueGroupMember }) {
  // `LeagueFinalButton` uses the same key for this entry on the `Join` screen, so both share one
  // cached answer and change together after a drop.
  const { data: final } = useQuery(finalGroupQuery(leagueId, my.id));
  // The invitation must stem from this very entry, and the entry's own state must be `join`. For
  // entry 7, an invitation from entry 7 congratulates; one from entry 9, or none loaded yet,
  // leaves the general text. The comparison also proves to TypeScript that `final` is defined
  // where `startedAt` is read.
  const isInvited = final?.my?.fromGroupMemberId === my.id && my.final === "join";
  return (
    <View style={classes("nh-200 p-20 gap-8 rounded-24 bg-white flex-center")}>
      {isInvited && (
        <Base size={36} isBold>
          결선 진출을 축하합니다🥳
        </Base>
      )}
      <Base size={28} style={classes("text-center lh-42")}>
        {isInvited
          ? invitationText(final.startedAt)
          : "곧 대회가 시작됩니다.\n긴장풀고 준비해보세요!😄"}
      </Base>
    </View>
  );
}

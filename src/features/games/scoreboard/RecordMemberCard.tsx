/*
 * Draws the part of a scoreboard row that stays in place while the games scroll sideways: the
 * place, the picture with its badges, and the nickname. RecordMemberHorizontal draws the other
 * half of the same record, and the two line up because both take their height from rowHeight. Lane
 * games on the record turn the picture into a button, whose tap sets the local state that opens
 * LpsRecordModal.
 */
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import type { GameSchedule } from "@/features/clubs/types";
import { LpsAnimatedMark } from "@/features/records/shared/LpsAnimatedMark";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { LpsRecordModal } from "../lps/LpsRecordModal";
import { handicapKinds } from "./handicapKinds";
import { getHandicap, placeOf, rowHeight } from "./rows";
import type { GameRecordRow, RecordSort } from "./types";

interface RecordMemberCardProps {
  sort: RecordSort;
  game: GameSchedule;
  /**
   * Rows without a clubMember are allowed and become a plain grey block.
   */
  record: GameRecordRow;
  index: number;
}

/** The fixed cell of a row. A bowler with lane games opens their card. */
export function RecordMemberCard({ sort, game, record, index }: RecordMemberCardProps) {
  // Each row keeps its own open state. The hook has to stay above the early return for rows
  // without a bowler, since React needs the same hooks on every render.
  const [isVisible, setIsVisible] = useState(false);
  const { clubMember, user, id } = record;
  // Null, missing and empty lps all count as no lane games: the button is then disabled, and
  // neither the mark nor the modal is rendered.
  const hasLaneGames = Boolean(record.lps?.length);
  // Height and bottom border must match those of Row in RecordMemberHorizontal. A difference in
  // either would add up from row to row and shift names against scores.
  const row = `h-${rowHeight(record)} border-bottom-2 border-gray100`;

  if (!clubMember) return <View style={classes(`${row} bg-gray800`)} />;
  // The place (84) and the button (140) add up to 224, which fits the 230 wide column that Records
  // gives them. The modal is mounted only when the record also has an id, since it needs one to
  // know which record to show.
  return (
    <View style={classes(`${row} flex-row align-center`)}>
      <Base size={26} isBold style={classes("w-84 pl-10 text-center")}>
        {placeOf(record, sort, index)}
      </Base>
      <ScaleButton
        scale={1.05}
        disabled={!hasLaneGames}
        onPress={() => setIsVisible(true)}
        style={classes("w-140 align-center gap-4")}
      >
        <Avatar record={record} hasLaneGames={hasLaneGames} />
        <Base size={22} numberOfLines={1} style={classes("xw-136 lh-28")}>
          {clubMember.clubNickName}
        </Base>
      </ScaleButton>
      {hasLaneGames && !!id && (
        <LpsRecordModal
          isVisible={isVisible}
          setIsVisible={setIsVisible}
          game={game}
          clubMember={{ ...clubMember, user }}
          type="league"
          recordId={id}
        />
      )}
    </View>
  );
}

/**
 * The badges are positioned absolutely around the picture, so they change neither its size nor the
 * row's layout.
 */
function Avatar({ record, hasLaneGames }: { record: GameRecordRow; hasLaneGames: boolean }) {
  // Zero hides the badge, while a negative handicap is shown like a positive one.
  const handicap = getHandicap(record);
  // A dot depends on the bowler's points in this record, not on the club's policy: 0, null or
  // missing points give none. Several kinds can apply at once, and the dots then wrap within their
  // narrow box.
  const kinds = handicapKinds.filter(({ points }) => record[points]);
  return (
    <View>
      <Picture source={picture(record.user ?? undefined)} style={classes("w-66 h-66 rounded-33")} />
      {handicap !== 0 && (
        <View style={classes("absolute top-n2 left-50 w-40 h-26 rounded-13 flex-center bg-black")}>
          <Base size={18} isBold color={palette.gray400} style={classes("lh-24")}>
            {handicap}
          </Base>
        </View>
      )}
      {kinds.length > 0 && (
        <View style={classes("absolute bottom-0 left-64 w-30 flex-row flex-wrap gap-2")}>
          {kinds.map(({ label, color }) => (
            <View
              key={label}
              aria-label={label}
              style={classes(`w-13 h-13 rounded-7 bg-${color}`)}
            />
          ))}
        </View>
      )}
      {hasLaneGames && (
        <View aria-label="자동기록" style={classes("absolute bottom-n2 left-n18")}>
          <LpsAnimatedMark />
        </View>
      )}
    </View>
  );
}

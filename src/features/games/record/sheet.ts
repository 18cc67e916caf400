import type { ClubHandicapSetting, HandicapInclusion } from "@/features/clubs/types";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import type { MeetupDetail } from "@/features/meetups/types";

import { inclusionChanged } from "../scoreboard/handicapKinds";
import { gameCount, type Scores, storedScores } from "./scores";
import type { RecordListRow } from "./types";

/** A regular game with all that its score entry depends on. */
export interface Sheet {
  detail: MeetupDetail;
  rows: RecordListRow[];
  setting: ClubHandicapSetting;
}

/** What typed scores are to hold: the game's choice, or else the club's. */
export const inclusionOf = ({ detail, setting }: Sheet) =>
  detail.aGameSchedule.handi_socre_type || setting.include;

/** The stored scores of everybody on the lanes, under whatever has been entered in the cells `before`. */
export const scoresOf = ({ detail, rows }: Sheet, before?: Scores) =>
  storedScores(detail.aJoin, gameCount(detail), rows, before);

interface Versions {
  shown: Sheet;
  now: Sheet;
  /** Chosen on the screen. */
  inclusion: HandicapInclusion | undefined;
}

/** Whether others have changed what typed scores are to hold, to something else than was chosen here. */
export function inclusionChanges({ shown, now, inclusion }: Versions): string[] {
  const current = inclusionOf(now);
  return current && current !== inclusionOf(shown) && current !== inclusion
    ? [inclusionChanged(current)]
    : [];
}

/** What others have changed since the sheet was `shown`, as far as it concerns what was entered in it. */
export function changesFor(scores: Scores, { shown, now, inclusion }: Versions): string[] {
  const changes = inclusionChanges({ shown, now, inclusion });
  const places = scoresOf(now);
  const homeless = shown.detail.aJoin.filter((seat) =>
    scores[keyOf(seat)]?.some(({ entered }, game) => entered && !places[keyOf(seat)]?.[game]),
  );
  if (homeless.length > 0) {
    const names = homeless.map(({ club_nick_name }) => club_nick_name).join(", ");
    changes.push(`입력한 점수의 자리가 없어진 선수: ${names}`);
  }
  return changes;
}

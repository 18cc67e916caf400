import type { ClubHandicapSetting, HandicapInclusion } from "@/features/clubs/types";
import type { MeetupDetail } from "@/features/meetups/types";

import { inclusionChanged } from "../scoreboard/handicapKinds";
import { cellKey, gamesOf, type Scores } from "./scores";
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
  const places = now.detail.aJoin.flatMap((seat) =>
    gamesOf(now.detail).map((game) => cellKey(seat, game)),
  );
  const homeless = shown.detail.aJoin.filter((seat) =>
    gamesOf(shown.detail)
      .map((game) => cellKey(seat, game))
      .some((key) => scores[key] && !places.includes(key)),
  );
  if (homeless.length > 0) {
    const names = homeless.map(({ club_nick_name }) => club_nick_name).join(", ");
    changes.push(`입력한 점수의 자리가 없어진 선수: ${names}`);
  }
  return changes;
}

import { LEVEL, levelIn } from "../shared/levels";
import type { Club, GameScheduleItem } from "../types";

export type GameStatus = "종료" | "기록" | "참석" | "참불" | "불참";

const choices: Record<string, GameStatus> = { T: "참석", W: "참불", F: "불참" };

/** What the chip of a game's card says. Only members see their own choice. */
export function gameStatus(
  game: Pick<GameScheduleItem, "isFinish" | "isRecorded" | "isApply">,
  isMember: boolean,
): GameStatus | undefined {
  if (game.isFinish === "T") return "종료";
  if (game.isRecorded === "T") return "기록";
  return isMember && game.isApply ? choices[game.isApply] : undefined;
}

/** Why the user may not open the club's games, if so. */
export function refusalToOpen(club: Pick<Club, "my">): string | undefined {
  // An applicant comes first, as servers need not count one as a member.
  if (levelIn(club) === LEVEL.applicant) return "가입승인 후 이용할 수 있습니다.";
  return club.my?.isMyClub ? undefined : "클럽 가입 후 이용하세요.";
}

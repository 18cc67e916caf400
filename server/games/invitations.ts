import { clubOf } from "../clubs/figures.ts";
import { levels } from "../clubs/rules.ts";
import { push } from "../core/pushes.ts";
import { all } from "../store.ts";
import { type Game, gameTypes } from "./games.ts";

/** Where a push about a game leads. */
const linkTo = ({ id, club_id, type }: Game) =>
  `tovrin://club/${club_id}/${type === gameTypes.meetup ? "meetup" : "game"}/${id}`;

/** Asks the members who have not answered yet whether they come. */
export function askForAnswers(game: Game, senderId: number): void {
  const undecided = all<{ member_id: number }>`
    select member_id from club_members
    where club_id = ${game.club_id} and level >= ${levels.associate} and id not in (
      select club_member_id from game_entries where game_id = ${game.id} and choice <> 'W')`;
  push({
    to: undecided.map(({ member_id }) => member_id),
    kind: "game",
    refId: game.id,
    text: `[${clubOf(game.club_id).name}] '${game.title}' 모임의 참석 여부를 알려주세요.`,
    link: linkTo(game),
    except: senderId,
  });
}

/** Tells the whole club that a game's scores are final. */
export function announceResults(game: Game, senderId: number): void {
  const members = all<{ member_id: number }>`
    select member_id from club_members
    where club_id = ${game.club_id} and level >= ${levels.associate}`;
  push({
    to: members.map(({ member_id }) => member_id),
    kind: "game",
    refId: game.id,
    text: `[${clubOf(game.club_id).name}] '${game.title}' 모임의 점수가 등록되었습니다.`,
    link: linkTo(game),
    except: senderId,
  });
}

import { z } from "zod";

import type {
  GameValues,
  RecentGame,
  ScheduleRecord,
} from "../../../src/features/meetups/types.ts";
import { chosenCenter } from "../../centers/requests.ts";
import { clubOf } from "../../clubs/figures.ts";
import { requireLevel } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { anything, day, type Fields, flag, id, typed, whole } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { insert, one, run, update } from "../../store.ts";
import { scheduleRecord } from "../detail.ts";
import { type Game, gameIds, gameOf, gameTypes, ofGame, requireGame } from "../games.ts";
import { askForAnswers } from "../invitations.ts";

const mostGames = { [gameTypes.regular]: 8, [gameTypes.meetup]: 20 };

const gameType = whole.pipe(z.literal([gameTypes.regular, gameTypes.meetup]));

const form = z.object({
  title: typed(25).refine(Boolean, "모임 이름을 입력해주세요."),
  game_date: day,
  game_time: z.iso.time({ precision: -1, error: "유효하지 않은 시간입니다." }),
  center_idx: whole,
  center_name: typed(100).optional(),
  content: typed(10_000).optional(),
  fee: typed(500).optional(),
  game_number: id.optional(),
  limit_member: id.refine((limit) => limit <= 99 || limit === 999).optional(),
  push: flag.optional(),
  // A changed game's whole record comes back, of which these cannot change.
  center: anything,
  club_nick_name: anything,
  handi_socre_type: anything,
  is_finish: anything,
});

type Form = Partial<z.infer<typeof form>>;

function columnsOf(clubId: number, type: Game["type"], body: Form) {
  if ((body.game_number ?? 0) > mostGames[type])
    refuse(`게임수가 ${mostGames[type]}보다 많습니다.`);
  return {
    title: body.title,
    played_on: body.game_date,
    start_time: body.game_time,
    center_id:
      body.center_idx === undefined
        ? undefined
        : chosenCenter(clubId, body.center_idx, body.center_name),
    content: body.content,
    fee: body.fee,
    game_count: body.game_number,
    member_limit: body.limit_member,
  };
}

const newGame = z.object({
  ...form.shape,
  club_idx: id,
  game_type: gameType,
} satisfies Fields<Omit<GameValues, "game_idx">>);

api(
  "club/game/register",
  { body: newGame },
  ({ body, member }): { data: ScheduleRecord["game_idx"] } => {
    const clubId = clubOf(body.club_idx).id;
    const type = body.game_type;
    const level = type === gameTypes.regular ? levels.manager : levels.associate;
    const me = requireLevel(clubId, member.id, level);
    const columns = columnsOf(clubId, type, body);

    // The second try after a lost answer ends at the game of the first.
    const same = one<{ id: number }>`
      select id from games
      where owner_id = ${me.id} and type = ${type} and state = 'open' and title = ${body.title}
        and played_on = ${body.game_date} and start_time = ${body.game_time}
        and center_id = ${columns.center_id}`;
    const gameId =
      same?.id ??
      insert("games", {
        club_id: clubId,
        type,
        owner_id: me.id,
        title: body.title,
        played_on: body.game_date,
        start_time: body.game_time,
        game_count: 1,
      });
    update("games", gameId, columns);
    if (body.push && !same) askForAnswers(gameOf({ clubId, gameId }), member.id);
    return { data: String(gameId) };
  },
);

/** Attendees may add a game to a meetup, which is a change of its number of games alone. */
const addsGame = (game: Game, { game_number, ...rest }: Form) =>
  game.type === gameTypes.meetup &&
  game_number !== undefined &&
  Object.values(rest).every((value) => value === undefined);

const changedGame = z.object({
  ...gameIds,
  ...form.partial().shape,
  game_type: anything,
} satisfies Fields<GameValues>);

api("club/game/modify", { body: changedGame }, ({ body, member }) => {
  const { club_idx, game_idx, ...changes } = body;
  const ids = { club_idx, game_idx };
  const isAdding = addsGame(gameOf(ids), changes);
  const { game } = requireGame(ids, member.id, isAdding ? "attendee" : "owner");
  const columns = columnsOf(game.club_id, game.type, changes);

  if (game.type === gameTypes.meetup) {
    // Its form sends back the number it loaded, which others may have changed on the board since.
    const asked = Math.min(columns.game_count ?? 0, game.game_count + 1);
    columns.game_count = isAdding ? Math.max(game.game_count, asked) : undefined;
  } else if (columns.game_count) {
    const scored = one`
      select 1 from scores join game_entries on game_entries.id = entry_id
      where game_id = ${game.id} and game_no > ${columns.game_count} and score > 0`;
    if (scored) refuse("점수가 입력된 게임이 있어 게임수를 줄일 수 없습니다.");
  }
  update("games", game.id, columns);
  if (changes.push) askForAnswers(gameOf(ids), member.id);
});

api("club/game/delete", { body: ofGame }, ({ body, member }) => {
  const { game } = requireGame(body, member.id, "owner");
  // These name the game without a foreign key, and the next game may get its id.
  run`delete from likes where kind = 'game' and target_id = ${game.id}`;
  run`delete from pushes where kind = 'game' and ref_id = ${game.id}`;
  run`
    delete from files
    where owner = 'comment' and owner_id in (select id from comments where game_id = ${game.id})`;
  run`delete from games where id = ${game.id}`;
});

api(
  "club/game/recent",
  { body: z.object({ club_idx: id, game_type: gameType.optional() } satisfies Fields<RecentGame>) },
  ({ body, member }): { data: ScheduleRecord | null } => {
    requireLevel(clubOf(body.club_idx).id, member.id, levels.associate);
    const game = one<Game>`
      select * from games
      where club_id = ${body.club_idx} and type = ${body.game_type ?? gameTypes.regular}
      order by played_on desc, start_time desc, id desc limit 1`;
    return { data: game ? scheduleRecord(game) : null };
  },
);

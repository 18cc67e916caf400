import { figures, kinds } from "../records/figures.ts";
import { all, one, type Sql, sql } from "../store.ts";
import { categoriesOf } from "./categories.ts";
import { baseAveragesIn, clubOf, handicapsIn } from "./figures.ts";
import { type ClubMember, isCounted } from "./members.ts";
import { levels } from "./rules.ts";

/** What a club has bowled: all of its regular games. */
export function clubRecord(clubId: number) {
  const { average, gameCount } = figures(sql`club_id = ${clubId} and kind = ${kinds.regular}`);
  return { average, count: gameCount };
}

/** A club as the lists of the `api` host show it. */
export function clubRow(clubId: number) {
  const club = clubOf(clubId);
  const center = one<{ name: string; sido: string; gugun: string }>`
    select * from centers where id = ${club.center_id}`;
  const members = one<{ count: number }>`
    select count(*) as count from club_members where club_id = ${clubId} and ${isCounted}`;
  const { average, count } = clubRecord(clubId);
  return {
    club_idx: String(club.id),
    club_name: club.name,
    symbol: club.symbol,
    sido: center?.sido ?? "",
    gugun: center?.gugun ?? "",
    center_name: center?.name ?? "",
    category: categoriesOf(club),
    member_count: members?.count ?? 0,
    club_avr: average,
    club_game_count: count,
  };
}

const levelTitles: Record<number, string> = {
  [levels.out]: "탈퇴회원",
  [levels.unregistered]: "미가입회원",
  [levels.guest]: "게스트",
  [levels.applicant]: "가입대기",
  [levels.associate]: "준회원",
  [levels.regular]: "정회원",
  [levels.manager]: "운영진",
  [levels.master]: "클럽장",
};

interface MemberRow extends ClubMember {
  account_name: string | null;
  account_nick_name: string | null;
  picture: string | null;
  account_is_female: number | null;
  account_is_disabled: number | null;
  account_is_pro: number | null;
}

/**
 * People of a club as the `apiv2` host shows them, with handicap and base average as of today. The
 * condition is one on `club_members` and `members`; more may follow it:
 *
 *     clubMembers(id, sql`level >= 10`, member.id, sql`order by club_members.nick_name limit 20`)
 */
export function clubMembers(clubId: number, which: Sql, viewerId?: number, more = sql``) {
  const handicaps = handicapsIn(clubId);
  const averages = baseAveragesIn(clubId);
  const rows = all<MemberRow>`
    select club_members.*, members.name as account_name, members.nick_name as account_nick_name,
      members.picture, members.gender = 'female' as account_is_female,
      members.is_disabled as account_is_disabled, members.is_pro as account_is_pro
    from club_members left join members on members.id = member_id
    where club_id = ${clubId} and (${which}) ${more}`;
  return rows.map((row) => ({
    id: row.id,
    clubId: row.club_id,
    userId: row.member_id,
    user: row.member_id
      ? { id: row.member_id, nickName: row.account_nick_name, picture: row.picture }
      : null,
    levelCode: row.level,
    levelCodeTitle: levelTitles[row.level] ?? "",
    clubNickName: row.nick_name,
    memberName: row.account_name ?? row.nick_name,
    isMe: row.member_id !== null && row.member_id === viewerId,
    memberHandicap: row.handicap ?? 0,
    handicap: { score: { total: handicaps.get(row.id)?.club ?? 0 } },
    memberAverage: row.average ?? 0,
    clubMemberAverage: averages.get(row.id)?.club ?? 0,
    isFemale: Boolean(row.account_is_female ?? row.is_female),
    isDisabledPerson: Boolean(row.is_disabled ?? row.account_is_disabled),
    playerType: (row.is_pro ?? row.account_is_pro) ? "P" : "A",
    birth: row.birth ?? "",
  }));
}

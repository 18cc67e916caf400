import { z } from "zod";

import type {
  ClubAnswer,
  ClubInfo,
  ClubMemberSummary,
  ClubStanding,
  NameCheck,
} from "../../../src/features/clubs/types.ts";
import { roomName } from "../../chats/rooms.ts";
import { today } from "../../clock.ts";
import type { Fields } from "../../fields.ts";
import { api, apiv2 } from "../../routes.ts";
import { one } from "../../store.ts";
import { categoriesOf } from "../categories.ts";
import { type Club, clubOf, ofClub } from "../figures.ts";
import { headCounts, isCounted, membershipOf } from "../members.ts";
import { refuseForbiddenWords } from "../nickNames.ts";
import { levels } from "../rules.ts";
import { clubRecord } from "../serializers.ts";

const centerOf = (club: Club) =>
  one<{ name: string; sido: string; gugun: string; requested_by: number | null }>`
    select * from centers where id = ${club.center_id}`;

/** A centre that is only requested has the id 0 on the wire. */
const centerIdOf = (club: Club) => (centerOf(club)?.requested_by ? 0 : (club.center_id ?? 0));

function standingIn(clubId: number, memberId: number | undefined): ClubStanding | undefined {
  const membership = membershipOf(clubId, memberId);
  if (!membership) return undefined;
  const { level } = membership;
  return {
    isMyClub: level >= levels.associate,
    levelCode: level,
    isManager: level >= levels.manager,
    isMaster: level === levels.master,
    clubNickName: membership.nick_name,
    memberName: one<{ name: string }>`select name from members where id = ${memberId}`?.name ?? "",
  };
}

/** In Korean years, like the age of seniors. */
const averageAge = (clubId: number) =>
  one<{ age: number | null }>`
    select round(avg(${Number(today().slice(0, 4))} + 1
      - substr(nullif(coalesce(members.birth, club_members.birth), ''), 1, 4))) as age
    from club_members left join members on members.id = member_id
    where club_id = ${clubId} and ${isCounted}`?.age;

apiv2.get("clubs/:clubId", { guest: true }, ({ params, member }): ClubAnswer => {
  const club = clubOf(params.clubId);
  const center = centerOf(club);
  const my = standingIn(club.id, member?.id);
  const room = one<{ id: number; min_level: number }>`
    select * from chat_rooms where club_id = ${club.id}`;
  return {
    id: club.id,
    clubName: club.name,
    address: `${center?.sido ?? ""} ${center?.gugun ?? ""}`.trim(),
    centerId: centerIdOf(club),
    centerName: center?.name,
    symbol: club.symbol || undefined,
    intro: club.intro,
    categories: categoriesOf(club).map(({ item_value }) => item_value),
    openAge: Boolean(club.is_age_shown),
    age: { average: club.is_age_shown ? averageAge(club.id) : undefined },
    records: { league: clubRecord(club.id) },
    chatRoom: room && { roomId: roomName(room.id), permission: room.min_level },
    baseAveragePeriod: club.avr_period,
    baseAverageGameCount: club.avr_games,
    my,
  };
});

apiv2.get("clubs/:clubId/summary/members", { guest: true }, ({ params }): ClubMemberSummary =>
  headCounts(clubOf(params.clubId).id),
);

api("club/info", { guest: true, body: ofClub }, ({ body, member }): { data: ClubInfo } => {
  const club = clubOf(body.club_idx);
  const my = standingIn(club.id, member?.id);
  const data = {
    club_idx: String(club.id),
    club_name: club.name,
    symbol: club.symbol,
    center_idx: String(centerIdOf(club)),
    center_name: centerOf(club)?.name ?? "",
    member: my && {
      member_idx: String(member?.id),
      club_nick_name: my.clubNickName,
      member_name: my.memberName,
    },
  };
  return { data };
});

api(
  "member/forbidden",
  { guest: true, body: z.object({ str: z.string().max(100) } satisfies Fields<NameCheck>) },
  ({ body }) => {
    refuseForbiddenWords(body.str);
  },
);

import { z } from "zod";

import type { Center, CenterBoardConfig, CenterId } from "../../../src/features/centers/types.ts";
import { isOperator } from "../../auth/members.ts";
import { today } from "../../clock.ts";
import { clubRow } from "../../clubs/serializers.ts";
import { type Fields, id } from "../../fields.ts";
import { sendPage } from "../../http/pages.ts";
import { api, apiv2, web } from "../../routes.ts";
import { toFlag, visibleEmail } from "../../serializers.ts";
import { all, one } from "../../store.ts";
import { photosOf } from "../../core/photos.ts";
import { listedCenter, staffOf } from "../staff.ts";

/** A day more on either side than the app shows: its "today" is the phone's. */
function scheduleOf(centerId: number): Center["schedule"] {
  const games = all<{ played_on: string; start_time: string; name: string }>`
    select played_on, start_time, clubs.name from games join clubs on clubs.id = club_id
    where games.center_id = ${centerId} and deleted_at is null
      and played_on between date(${today()}, '-1 day') and date(${today()}, '+7 days')
    order by played_on, start_time, games.id`;
  const schedule: Center["schedule"] = {};
  for (const { played_on, start_time, name } of games)
    (schedule[played_on] ??= []).push({ game_time: start_time.slice(0, 5), club_name: name });
  return schedule;
}

api(
  "center/detail",
  { guest: true, body: z.object({ center_idx: id } satisfies Fields<CenterId>) },
  ({ body, member }): { data: Center } => {
    const center = listedCenter(body.center_idx);
    const managers = staffOf(center.id, "manager");
    // Only those who edit the list of managers may read their addresses.
    const isAdmin = member && (isOperator(member) || managers.some(({ id }) => id === member.id));
    return {
      data: {
        center_idx: String(center.id),
        center_name: center.name,
        tel: center.tel,
        open_time: center.hours,
        charge: center.charge,
        rental: center.rental,
        full_addr1: center.addr1,
        full_addr2: center.addr2,
        latitude: String(center.latitude),
        longitude: String(center.longitude),
        lane_cnt: String(center.lanes),
        lane_type: center.lane_type,
        pinsetter: center.pinsetter,
        center_type: center.facility,
        is_auth: toFlag(center.is_partner),
        is_lps: toFlag(center.is_lps),
        symbol: center.symbol,
        file: photosOf("center", center.id),
        centerInfoFile: photosOf("center-info", center.id),
        managers: managers.map(({ id, email }) => (isAdmin ? email : visibleEmail(id))),
        reporterList: staffOf(center.id, "reporter").map(({ id, nick_name, picture }) => ({
          member_idx: String(id),
          nick_name,
          picture,
        })),
        schedule: scheduleOf(center.id),
        club: all<{ id: number }>`
          select id from clubs where center_id = ${center.id} and deleted_at is null`.map(
          ({ id }) => clubRow(id),
        ),
      },
    };
  },
);

apiv2.get("centers/:centerId/posts/config", { guest: true }, ({ params }): CenterBoardConfig => {
  const center = listedCenter(params.centerId);
  const board = one<{ id: number }>`
    select id from boards where center_id = ${center.id} and is_open`;
  return {
    isUseBoard: toFlag(board !== undefined),
    centerManagers: staffOf(center.id, "manager").map(({ id }) => ({ userId: id })),
    boardId: board?.id ?? null,
  };
});

web.get("webview/daummap", ({ response }) =>
  sendPage(response, new URL("../pages/map.html", import.meta.url)),
);

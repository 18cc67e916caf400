/*
 * Plays the club master's part for a test: it finds the master and the applicant in the store,
 * then sends the decision through `api` under the master's own session.
 */
import { people } from "../auth/demo.ts";
import { clubs } from "../clubs/demo.ts";
import { levels } from "../clubs/rules.ts";
import type { TestServer } from "./testServer.ts";

/** The master of the club to which the demo member has applied answers the request. */
export async function decideRequest(server: TestServer, verdict: "accept" | "refuse") {
  const members = await server.rows<{ id: number; member_id: number; level: number }>(
    "select id, member_id, level from club_members where club_id = ?",
    clubs.applied,
  );
  const master = members.find(({ level }) => level === levels.master);
  // `clubmb_idx` takes the id of the membership row, not the member's id; a refusal is sent as the
  // level `out`.
  const request = {
    club_idx: clubs.applied,
    clubmb_idx: members.find(({ member_id }) => member_id === people.demo)?.id,
    level_code: verdict === "accept" ? levels.regular : levels.out,
  };
  const token = await server.signIn({ memberId: master?.member_id });
  await server.api("club/admin/member/level", request, token);
}

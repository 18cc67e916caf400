/*
 * Casts votes for items and for clubs and checks refusals, limits and the pin balance. The first
 * block collects refusals that must cost nothing; the votes after it add up, so each expectation
 * depends on those taken before. Moving the clock to the next day opens a new allowance.
 */
import { expect, test } from "vitest";

import type { MyVoteClubRow, VoteItemsAnswer } from "../../../src/features/missions/types.ts";
import { people } from "../../auth/demo.ts";
import { clubs } from "../../clubs/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";
import { missions } from "../demo.ts";

test("a vote passes the gates and the limit, and takes its own price once", async () => {
  await using server = await startTestServer();
  await server.control("reset?at=2025-06-18 12:00:00");
  const demo = await server.signIn();
  const get = async <Answer>(path: string) =>
    (await server.apiv2<Answer>("GET", path, undefined, demo)).body;
  const balance = async () =>
    (await get<{ totalBalance: number }>("bluepin/balances")).totalBalance;
  const items = (id: number) => get<VoteItemsAnswer>(`missions/${id}/votes`);
  const firstItem = async (id: number) => (await items(id)).items[0]?.id;
  const post = async (path: string, vote: object, token = demo) => {
    const { status, body } = await server.apiv2("POST", `missions/${path}`, vote, token);
    return status === 200 ? "taken" : body.message;
  };
  // Votes for the mission's first item. The price is passed separately, so a test can agree to a
  // wrong one.
  const vote = async (mission: number, votes: number, needBluepin: number, token = demo) =>
    post(`${mission}/votes`, { id: await firstItem(mission), votes, needBluepin }, token);
  const before = await balance();

  const uncertified = await server.signIn({ memberId: people.uncertified });
  const poor = await server.signIn({ memberId: people.withFewGames });
  // An item that exists but belongs to another mission.
  const foreignItem = { id: await firstItem(missions.closedVote), votes: 1, needBluepin: 10 };
  expect(await vote(missions.vote, 1, 10, uncertified)).toBe("본인인증 후 참여할 수 있습니다.");
  expect(await vote(missions.vote, 1, 10, poor)).toBe("보유핀이 부족합니다.");
  expect(await vote(missions.comingVote, 1, 10)).toBe("투표가능기간 아닙니다.");
  expect(await vote(missions.closedVote, 1, 5)).toBe("종료된 미션입니다.");
  // Two votes cost 20 pins, so an agreed price of 0 is refused instead of being silently
  // corrected.
  expect(await vote(missions.vote, 2, 0)).toBe("필요한 핀이 변경되었습니다.");
  expect(await vote(missions.vote, -1, 0)).toBe("입력한 내용을 확인해주세요.");
  expect(await post(`${missions.vote}/votes`, foreignItem)).toBe("투표 대상을 찾을 수 없습니다.");
  expect(await balance()).toBe(before);

  // Two equal requests at once: one is taken and the other is reported as already handled.
  const doubled = await Promise.all([vote(missions.vote, 2, 20), vote(missions.vote, 2, 20)]);
  expect(doubled.sort()).toEqual(["taken", "이미 처리된 요청입니다."]);
  // Two votes are used up. Four more would make six and are refused, while three more make exactly
  // five and pass.
  expect(await vote(missions.vote, 4, 40)).toBe("투표가능 횟수를 초과하였습니다.");
  expect(await vote(missions.vote, 3, 30)).toBe("taken");
  // Five votes at 10 pins each, with nothing for the refused ones.
  expect(await balance()).toBe(before - 50);

  await server.control("clock", { at: "2025-06-19 00:00:00" });
  expect(await vote(missions.vote, 2, 20)).toBe("taken");
  // The total spans both days, 2 + 3 + 2, while today's count starts again at midnight.
  expect((await items(missions.vote)).totalVotes).toMatchObject({ myTotal: 7, today: 2 });

  const forClub = (clubId: number) =>
    post(`${missions.club}/votes/clubs`, { clubId, votes: 3, needBluepin: 15 });
  // Having applied to a club is not enough to vote for it.
  expect(await forClub(clubs.applied)).toBe("가입한 클럽에만 투표할 수 있습니다.");
  expect(await forClub(clubs.joined)).toBe("taken");
  const own = await get<MyVoteClubRow[]>(`missions/${missions.club}/votes/myclubs`);
  expect(own.map(({ myvotes }) => myvotes)).toEqual([0, 0, 3]);
});

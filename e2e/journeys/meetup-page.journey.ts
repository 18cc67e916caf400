/*
 * Drives a club meetup's page through the browser: a member answers, likes and comments, an
 * organiser runs the event from reminder to deletion, and rights and dates limit what can be done.
 * Two journeys get their meetup from openOwnMeetup, which registers it through the server's API
 * and returns its number for later database and navigation steps. The others open meetups of the
 * demo data, once with a stubbed detail. Expected results are read from the page, from the
 * requests sent, and from the database.
 */
import { expect } from "vitest";

import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { chooseOnComment, seeDuring } from "../support/steps.ts";

const panel = (app: App, name: string) => app.page.getByRole("group", { name });

/**
 * Registers with the token of the login that the app itself holds, so the page opens for the
 * meetup's own organiser. The server hands back the number as a string; the route takes it as it
 * is, and callers get a number for their queries.
 */
async function openOwnMeetup(app: App) {
  const token = await app.signIn();
  const form = { game_type: "2", title: "번개처럼", game_date: "2099-05-01", game_time: "19:30" };
  const { body } = await app.server.api<{ data: string }>(
    "club/game/register",
    { ...form, club_idx: clubs.own, center_idx: 1 },
    token,
  );
  await app.open("MeetupNavigation", { club_idx: clubs.own, game_idx: body.data });
  await app.see("2099. 05. 01(금) 19시30분");
  return Number(body.data);
}

journey("a member follows a link, answers, withdraws, likes and comments", async ({ app }) => {
  await app.signIn();
  await app.start();
  await app.openLink(`tovrin://club/${clubs.joined}/meetup/${games.meetupToAnswer}`);
  await app.see("시험 끝! 벙개");
  // 게임시작 is missing before the answer, so its appearance further down shows that the attendance
  // was taken.
  for (const text of ["게임시작", "참석자 변경"]) await app.seeNo(text);

  await app.server.fail("api/club/game/join", { times: 1, message: "점검 중입니다." });
  await app.press("참석");
  await app.see("점검 중입니다.");
  await app.press("불참");
  await app.press("취소", panel(app, "불참인원"));
  await app.see("불참을 취소하시겠습니까?");
  await app.press("확인");
  await app.see("취소 되었습니다.");
  await app.pressTwice("참석");
  await app.see("게임시작");
  const answers = await app.sent("api/club/game/join");
  // The refused first try was still sent, which gives the first T. Then come F for the absence, W
  // for its withdrawal, and a single T for the double press.
  expect(answers.map((sent) => (sent.postDataJSON() as { choice: string }).choice)).toEqual([
    "T",
    "F",
    "W",
    "T",
  ]);

  await app.press("좋아요 0");
  await app.page.getByLabel("좋아요 취소 1").waitFor();
  await app.page.getByPlaceholder("댓글을 남겨주세요!").fill("떡볶이 좋아요");
  await app.press("등록");
  await app.page.getByLabel("댓글 1").waitFor();
});

journey("the organiser reminds once, enters attendees, starts and deletes", async ({ app }) => {
  const gameId = await openOwnMeetup(app);
  await app.see("참석토브린!!!");
  await app.press("게임시작");
  await app.see("참석인원이 없습니다.");
  await app.press("확인");

  await app.press("참불요청 푸시발송(1회)");
  await app.pressTwice("푸시보내기");
  await app.see("푸시 발송이 완료되었습니다.");

  await app.press("참석자 변경");
  await app.page.getByRole("checkbox").nth(1).click();
  await app.page.getByRole("checkbox", { checked: true }).waitFor();
  await app.press("신규회원생성");
  await app.page.getByPlaceholder("이름").fill("박손님");
  await app.press("추가");
  await app.page.getByPlaceholder("이름").last().fill("최손님");
  // One of the two is refused: the other attends all the same.
  await app.server.fail("api/club/game/join", { times: 1, message: "점검 중입니다." });
  // One ticked member and two typed guests make three entries; with one refused, 3 - 1 = 2 attend.
  await app.press("저장하기");
  await app.see("참석인원 2명");
  await app.press("뒤로");
  // waitFor is strict and fails on several matches, so this also proves that just one guest got
  // through.
  await panel(app, "참석인원").getByText(/손님/).waitFor();
  expect(await app.sent("api/club/game/remind")).toHaveLength(1);
  expect(await app.page.getByRole("button", { name: /참불요청/ }).isDisabled()).toBe(true);

  await app.press("게임시작");
  await app.see("세팅하기");
  expect(await app.server.rows("select state from games where id = ?", gameId)).toEqual([
    { state: "open" },
  ]);

  await app.press("모임 메뉴");
  await app.press("삭제하기");
  await app.press("확인");
  await app.see("삭제되었습니다.");
  await app.seeNo("번개처럼");
  // The navigation is handed over as a running promise, so the message can be caught while the
  // page is still opening.
  await seeDuring(
    app,
    "존재하지 않는 모임입니다.",
    app.open("MeetupNavigation", { club_idx: clubs.own, game_idx: gameId }),
  );
  await app.seeNo("번개처럼");
});

journey("teams are for attendees, and scores wait for the meetup's day", async ({ app }) => {
  // The page is opened for one of the demo's meetups, but title and date come from this stub. A
  // date in 2099 keeps the scores closed on whatever day the journey runs.
  const detail = {
    aGameSchedule: { title: "남의 벙개", game_date: "2099-05-01", game_time: "19:30" },
    aGames: [{ game_seq: "1", bIsSetted: "T", bIsSubmitted: "F" }],
  };
  await app.signIn();
  await app.stub("api/club/game/detail", { data: detail });
  await app.open("MeetupNavigation", { club_idx: clubs.own, game_idx: games.meetupToday });
  await app.press("재설정");
  await app.see("권한이 없습니다.");
  await app.press("기록하기");
  await app.see("모임날부터 점수등록을 할 수 있습니다.");
});

journey("a manager of the club removes a comment under a meetup", async ({ app }) => {
  const game_idx = await openOwnMeetup(app);
  const [writer] = await app.server.rows<{ memberId: number }>(
    `select member_id as memberId from club_members
     where club_id = ? and level = 20 and member_id is not null limit 1`,
    clubs.own,
  );
  const token = await app.server.signIn({ memberId: writer?.memberId ?? 0 });
  const comment = { club_idx: clubs.own, game_idx, content: "광고입니다" };
  await app.server.api("club/comment/insert", comment, token);
  // openOwnMeetup loaded the page before the comment existed, so the app starts anew to fetch it.
  await app.start();
  await app.open("MeetupNavigation", { club_idx: clubs.own, game_idx });
  await chooseOnComment(app, "광고입니다", "삭제하기");
  await app.press("확인");
  await app.see("삭제되었습니다.");
  await app.seeNo("광고입니다");
});

/*
 * Walks through a competition's page, the posts that lead to it and the form for a push
 * advertisement. Rivals, posts and progress are put in place at the server directly, and the app
 * has to pick up the change. Requests are counted, held back, cut or made to fail, to check that
 * the app reads again when it returns to a screen and recovers without losing its place. A failure
 * has to be set up before the press that is to meet it.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { groups, leagues } from "../../server/leagues/demo.ts";
import { boardIds } from "../../server/posts/boards.ts";
import { firstPostIds } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack, seeDuring, setVisibility } from "../support/steps.ts";

const openPost = (app: App, post_idx: number | string, isNew?: boolean) =>
  app.open("PostsNavigation", {
    board_idx: String(boardIds.competition),
    post_idx: String(post_idx),
    isNew,
  });

/**
 * Registers straight at the server under a token for the given member, past the app's screens. The
 * status is returned and not checked here, because a caller may expect a refusal, as for the last
 * place.
 */
async function register(app: App, memberId: number, groupId: number) {
  const form = { average: 170, isDisabledPerson: false, playerType: "A", preRegistText: "" };
  const token = await app.server.signIn({ memberId });
  const path = `leagues/${leagues.open}/register`;
  return (await app.server.apiv2("POST", path, { ...form, groupIds: [groupId] }, token)).status;
}

journey(
  "a guest watches the last place go, and the stream rests in the background",
  async ({ app }) => {
    const ended: string[] = [];
    // A stream that the app closes shows up as a failed request, so the endings can be counted
    // from here. A guest's address stops after "memberId=".
    app.page.on("requestfailed", (request) => ended.push(request.url()));
    const endedStreams = () => ended.filter((url) => url.endsWith("/stream?memberId=")).length;

    await app.open("CompetitionsIndex");
    await app.press("제12회 잠실 오픈 개인전");
    await app.see("11/12");
    const rivals = [people.second, people.pro].map((id) => register(app, id, groups.lastPlace));
    // Both ask for the same last place at once, and exactly one may get it.
    expect((await Promise.all(rivals)).filter((status) => status === 200)).toHaveLength(1);
    await app.seeNo("11/12");

    await setVisibility(app, "hidden");
    await expect.poll(endedStreams).toBe(1);
    await register(app, people.senior, groups.roomy);
    await setVisibility(app, "visible");
    // The registration came while the stream was closed, so the new count can only appear if the
    // page catches up on its return.
    await app.see("8/24");

    await app.press("상세요강보기");
    await app.see("1 / 1");
    await app.press("닫기");
    await app.see("지정구 접수기간입니다!");
    await app.press("참가신청하기");
    await app.see("본인인증을 해주세요.");

    await app.page.keyboard.press("Escape");
    await app.seeNo("본인인증을 해주세요.");
    await app.press("뒤로");
    // The stream opened again on the return is the second to end, now because the page is left.
    await expect.poll(endedStreams).toBe(2);
  },
);

journey("a competition that cannot be read leads to its post, or back", async ({ app }) => {
  await seeDuring(
    app,
    "존재하지 않는 대회입니다.",
    app.open(["LeagueNavigation", "Show"], { leagueId: 999 }),
  );
  // The league cannot be read here either, but a post is given along with it, so its text opens
  // instead of the message.
  await app.open(["LeagueNavigation", "Show"], { leagueId: 998, postId: firstPostIds.competition });
  await app.see(/동호인이면 누구나 참가할 수 있습니다/);

  await app.press("참가신청하기");
  await app.see("본인인증을 해주세요!");
});

journey("each competition post shows the member's own next step", async ({ app }) => {
  await app.signIn();
  await openPost(app, firstPostIds.competition + 3);
  await app.see("대회홈 바로가기");
  await app.cut(`apiv2/leagues/${leagues.paid}`);
  await app.press("신청내역 확인");
  await app.see("다시 시도");
  await app.reconnect();
  await app.press("다시 시도");
  await app.see(/A조/);
  await app.page.keyboard.press("Escape");

  await openPost(app, firstPostIds.competition + 2);
  await app.press("결제전 접수건이 있습니다.(2)");
  await app.see(/한 번 더 조/);
  const asked = async () =>
    (await app.sent(`apiv2/competitions/${leagues.unpaid}/register/status`)).length;
  expect(await asked()).toBe(1);
  await app.press("뒤로");
  await app.see("결제전 접수건이 있습니다.(2)");
  // Going back asks once more, so the count rises from 1 to 2.
  expect(await asked()).toBe(2);
});

journey("a center's manager applies for a push advertisement", async ({ app }) => {
  const token = await app.server.signIn();
  await app.signIn();
  async function write(center_idx: number) {
    const post = {
      board_idx: boardIds.competition,
      title: "봄맞이 대회",
      content: "안내",
      center_idx,
    };
    const { body } = await app.server.api<{ data: { post_idx: string } }>(
      "board/insert",
      post,
      token,
    );
    return body.data.post_idx;
  }
  // These two centers end in a notice; the managed one leads to the form and is taken separately
  // below.
  for (const [center, notice] of [
    [places.onHold, "😥 제휴볼링장 신청을 해주세요."],
    [places.home, "✋ 볼링장 관계자신가요?"],
  ] as const) {
    await openPost(app, await write(center));
    await app.press("푸시광고 신청하기");
    await app.see(notice);
    await app.press("닫기");
    await app.seeNo(notice);
  }

  const postId = await write(places.managed);
  await openPost(app, postId, true);
  await app.press("푸시 서비스 신청하기");
  // Each picker opens on today, which the later two move to the day before the competition.
  for (const field of ["대회 시작일을", "참가자 모집일을", "푸시 광고 발송 일정을"]) {
    await app.press(`${field} 선택해주세요.`);
    await app.press("확인");
    // The picker must be gone before the next round, or the next press could meet the old one.
    await app.seeNo("날짜 선택");
  }
  await app.press("5km");
  await app.field("광고 문구").fill("선착순 마감!");
  const submit = app.page.getByRole("button", { name: "푸시 광고 신청하기" });
  // The other fields are filled by now, so the terms are what keeps the button disabled.
  expect(await submit.isDisabled()).toBe(true);
  await app.press("약관 보기");
  await app.press("동의하기");

  await app.server.fail("apiv2/notifications/request", { times: 1 });
  await app.press("푸시 광고 신청하기");
  await app.see("오류가 발생했습니다");
  await app.pressTwice("푸시 광고 신청하기");
  await app.see("📣 광고가 신청되었습니다.");
  await app.press("닫기");
  await app.seeNo("푸시광고 신청하기");
  // One row, though one attempt failed and the next was pressed twice.
  expect(await app.server.rows("select title, text, range_km from push_ads")).toEqual([
    { title: "봄맞이 대회", text: "선착순 마감!", range_km: 5 },
  ]);

  await app.server.control("leagues/push-ad", { postId, progress: "complete" });
  await setVisibility(app, "visible");
  await app.page.getByRole("img", { name: "푸시 광고" }).waitFor();
});

journey("a form that can't load closes itself, not the terms above it", async ({ app }) => {
  await app.signIn();
  // The answer is held so that the form fails while the terms lie on top of it. Closing whatever
  // is topmost would take the terms away instead of the form.
  const answer = await holdBack(app, "apiv2/centers/");
  await app.server.fail("apiv2/centers/");
  await app.open(["LeagueNavigation", "PushApplyForm"], {
    center: { center_idx: places.managed, center_name: "볼링장" },
    title: "봄맞이 대회",
    postId: firstPostIds.competition,
  });
  await app.press("약관 보기");
  await app.see("동의하기");
  answer();
  await app.settle();
  await app.see("동의하기");
  // One step back leads home, since the form below has already gone.
  await app.press("뒤로");
  await app.page.getByTestId("home").waitFor();
});

import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { groups, leagues } from "../../server/leagues/demo.ts";
import { boardIds } from "../../server/posts/boards.ts";
import { firstPostIds } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const openPost = (app: App, post_idx: number | string) =>
  app.open("PostsNavigation", {
    board_idx: String(boardIds.competition),
    post_idx: String(post_idx),
  });

async function register(app: App, memberId: number, groupId: number) {
  const form = { average: 170, isDisabledPerson: false, playerType: "A", preRegistText: "" };
  const token = await app.server.signIn({ memberId });
  const path = `leagues/${leagues.open}/register`;
  return (await app.server.apiv2("POST", path, { ...form, groupIds: [groupId] }, token)).status;
}

const setVisibility = (app: App, value: string) =>
  app.page.evaluate((value) => {
    Object.defineProperty(document, "visibilityState", { value, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, value);

journey(
  "a guest watches the last place go, and the stream rests in the background",
  async ({ app }) => {
    const ended: string[] = [];
    app.page.on("requestfailed", (request) => ended.push(request.url()));
    const endedStreams = () => ended.filter((url) => url.endsWith("/stream?memberId=")).length;

    await app.open("CompetitionsIndex");
    await app.press("제12회 잠실 오픈 개인전");
    await app.see("11/12");
    const rivals = [people.second, people.pro].map((id) => register(app, id, groups.lastPlace));
    expect((await Promise.all(rivals)).filter((status) => status === 200)).toHaveLength(1);
    await app.seeNo("11/12");

    await setVisibility(app, "hidden");
    await expect.poll(endedStreams).toBe(1);
    await register(app, people.senior, groups.roomy);
    await setVisibility(app, "visible");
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
    await expect.poll(endedStreams).toBe(2);
  },
);

journey("a competition that cannot be read leads to its post, or back", async ({ app }) => {
  await app.open(["LeagueNavigation", "Show"], { leagueId: 999 });
  await app.see("존재하지 않는 대회입니다.");
  await app.open(["LeagueNavigation", "Show"], { leagueId: 998, postId: firstPostIds.competition });
  await app.see(/동호인이면 누구나 참가할 수 있습니다/);

  await app.press("참가신청하기");
  await app.see("본인인증을 해주세요!");
});

journey("each competition post shows the member's own next step", async ({ app }) => {
  await app.signIn();
  await openPost(app, firstPostIds.competition + 3);
  await app.see("대회홈 바로가기");
  await app.press("신청내역 확인");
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
  expect(await asked()).toBe(2);
});

/*
 * Drives a game's page in a real browser: reaching it by push or link, reading its podium, liking,
 * commenting, deleting it and going back. Steps act through visible labels, and their outcome is
 * checked against what the screen shows, what requests the app sent and what the server's tables
 * hold. Failures, delays and stubs are armed before the press or refresh that is to meet them, so
 * the order of lines within a journey matters.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";
import {
  chooseOnComment,
  commentField,
  commentRow,
  holdBack,
  openLastNightsRecords,
  seeDuring,
} from "../support/steps.ts";

const openGame = (app: App, gameId: number, clubId: number = clubs.own) =>
  app.open("GamesNavigation", { clubId, gameId });
const labelled = (app: App, label: string) => app.page.getByLabel(label, { exact: true }).waitFor();
/**
 * The latest request to the path counts, so earlier ones in the same journey don't disturb the
 * comparison; with none sent the result is undefined.
 */
const lastBody = async (app: App, path: string) => (await app.sent(path)).at(-1)?.postDataJSON();

/** A phone hands over the notification that started the app as soon as the app listens. */
async function startByPush(app: App, link: string) {
  // An init script runs again on each load of the page, so a later start in the same journey
  // delivers the same push once more. The timer is cleared before the tap, which keeps it to one
  // tap per load.
  await app.page.addInitScript((custom_url) => {
    const timer = setInterval(() => {
      if (!window.tovrin?.record?.some(({ service }) => service === "push")) return;
      clearInterval(timer);
      window.tovrin.tapPush?.({ custom_url });
    });
  }, link);
  // Has to follow the registration, since an init script only takes effect on a load that comes
  // after it.
  await app.start();
}

/** The link of the reminder that the server sends for the coming game. */
async function reminderLink({ server }: App) {
  const ids = { club_idx: clubs.own, game_idx: games.toAnswer };
  await server.api("club/game/remind", ids, await server.signIn());
  // Newest first, so the row taken is the push that the reminder just caused, whatever was stored
  // before.
  const [push] = await server.rows<{ link: string }>("select link from pushes order by id desc");
  return push?.link ?? "";
}

journey(
  "a push opens the game from a cold start, while the login is still restored",
  async ({ app }) => {
    await app.signIn();
    // Set after the sign-in and before the start, so that the slow answers fall into the time when
    // the login is restored and the push arrives.
    await app.server.delay("api/", 700);
    await startByPush(app, await reminderLink(app));
    await app.see(/정기 모임/);
    await app.see("레인배치");
    await app.press("뒤로");
    await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();
  },
);

journey("a push leads a guest through the sign-in to the game, or home", async ({ app }) => {
  await startByPush(app, await reminderLink(app));
  await app.field("비밀번호").waitFor();
  await app.press("뒤로");
  await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();

  // The second start replays the push through the init script still registered; this time the
  // guest signs in instead of going back.
  await app.start();
  await app.submitLogin();
  await app.see(/정기 모임/);
  // The club was first fetched for a guest, who is no manager.
  await app.see("레인배치");
});

journey("a final game shows its podium, is liked, shared and refreshed", async ({ app }) => {
  const token = await app.signIn();
  const game = `clubs/${clubs.own}/games/${games.yesterday}`;
  await openGame(app, games.yesterday);

  // Each entry pairs a tab with the query type of its ranking and the field that holds its figure.
  // The expected first row is built from the server's own answer: rank 1, a nickname 가람 and a
  // figure of 289 give "1가람289".
  for (const [tab, type, figure] of [
    ["총핀", "sum", "sum"],
    ["단게임", "one", "bestScore"],
  ] as const) {
    const { body } = await app.server.apiv2<Record<string, string>[]>(
      "GET",
      `${game}/ranks?type=${type}`,
      undefined,
      token,
    );
    await app.press(tab, app.page.getByRole("tablist").filter({ hasText: "단게임" }));
    const first = app.page
      .getByRole("listitem")
      .filter({ hasText: `1${body[0]?.clubNickName}${body[0]?.[figure]}` });
    // A precision of -1 allows a difference below 5, so the row's left edge must lie between 11
    // and 21. The position tells the list in front from one that is beside the screen, and polling
    // lets it slide in.
    await expect.poll(async () => (await first.first().boundingBox())?.x).toBeCloseTo(16, -1);
  }

  // The first like fails and the count must be back at 9 once things settle, or the second press
  // would not find its label. That one succeeds and gives 10.
  await app.server.fail("api/club/game/like/update", { times: 1 });
  await app.press("좋아요 9");
  await app.settle();
  await app.press("좋아요 9");
  await labelled(app, "좋아요 취소 10");

  // Stubbed only after the page has loaded, so the two names can come from nothing but the
  // refresh. The wheel first returns the page to its top, where the pull begins.
  await app.stub(`apiv2/${game}/ranks/summary`, {
    ochaHigh: false,
    perfectNames: ["가람", "나래"],
  });
  await app.page.mouse.move(195, 120);
  await app.page.mouse.wheel(0, -10_000);
  await app.settle();
  await pullDown(app);
  await app.see("가람, 나래");
  await app.page.getByRole("tab", { name: "단게임", selected: true }).waitFor();
  expect(await app.page.getByRole("tab", { name: "에버향상" }).count()).toBe(0);
  // One request in the whole journey: neither the change of tab nor the refresh may repeat it.
  expect(await app.sent(`apiv2/clubs/${clubs.own}/cache/records`)).toHaveLength(1);

  await app.press("카카오톡으로 공유");
  await expect
    .poll(async () => JSON.stringify(await app.asked("share")))
    .toContain(`/club/game/detail?club_idx=${clubs.own}&game_idx=${games.yesterday}`);
});

journey(
  "comments of a game are written, edited and deleted, and a failure loses nothing",
  async ({ app }) => {
    await app.signIn();
    await openGame(app, games.toAnswer);
    await labelled(app, "댓글 2");

    await commentRow(app, "퇴근이 늦어서")
      .getByLabel(/답글 쓰기/)
      .click();
    await commentField(app).fill("저도\n늦어요");
    await app.answer({ photos: ["/images/drawn/center/lanes-4.jpg"] });
    await app.press("사진 첨부");
    await app.press("앨범에서 선택");
    await labelled(app, "첨부한 사진 삭제");
    // Fails once, after text and photo are in place. The next press sends them without their being
    // entered again, which shows that the failure kept them.
    await app.server.fail("api/club/comment/reply/insert", { times: 1, message: "점검 중입니다." });
    await app.press("등록");
    await app.see("점검 중입니다.");
    await app.pressTwice("등록");
    await labelled(app, "댓글 3");
    const own =
      "select id, content, parent_id is not null as is_reply from comments where game_id = ? and member_id = ?";
    const written = await app.server.rows<{ id: number }>(own, games.toAnswer, people.demo);
    // The array must match in length too, so the double press may have stored just one reply.
    expect(written).toMatchObject([{ content: "저도\n늦어요", is_reply: 1 }]);

    await chooseOnComment(app, "늦어요", "수정하기");
    await app.press("첨부한 사진 삭제");
    await app.press("수정");
    expect(await lastBody(app, "api/club/comment/update")).toEqual({
      comment_idx: written[0]?.id,
      club_idx: clubs.own,
      game_idx: games.toAnswer,
      content: "저도\n늦어요",
      image: "",
      delFile: expect.any(Number),
    });

    // Leaving the edit by its chip keeps the text, for a new comment.
    await chooseOnComment(app, "늦어요", "수정하기");
    await app.press("수정 중");
    await app.press("등록");
    // From 3 to 4: the text went out as a new comment, not as another change of the old one.
    await labelled(app, "댓글 4");

    await app.server.fail("api/club/comment/delete", { times: 1, message: "삭제 실패" });
    // Holding the request back makes the interim state visible: the comment already reads as
    // deleted before the server answers. After the release the failure restores it, as choosing it
    // by its text again proves.
    const release = await holdBack(app, "api/club/comment/delete");
    await chooseOnComment(app, "천천히 오세요", "삭제하기");
    await app.press("확인");
    await app.see("관리자에 의해 삭제되었습니다.");
    release();
    await app.see("삭제 실패");
    await chooseOnComment(app, "천천히 오세요", "삭제하기");
    await app.press("확인");
    await labelled(app, "댓글 3");
    await app.see("관리자에 의해 삭제되었습니다.");
  },
);

journey("a game opened from its record card is deleted once, and is then gone", async ({ app }) => {
  await app.signIn();
  await openLastNightsRecords(app);
  await app.page.getByText("클럽 챔피언 결정전").first().click();
  await app.server.fail("api/club/game/delete", { times: 1, message: "점검 중입니다." });
  // The first round meets the armed failure, the second succeeds. The anchors keep the success
  // message from matching a longer sentence that ends alike. Both rounds press twice, yet the two
  // rounds may send only two requests in total.
  for (const outcome of ["점검 중입니다.", /^삭제되었습니다\.$/]) {
    await app.press("모임 메뉴");
    await app.press("삭제하기");
    await app.pressTwice("확인");
    await app.see(outcome);
  }
  await app.seeNo("클럽 챔피언 결정전");
  expect(await app.sent("api/club/game/delete")).toHaveLength(2);

  await seeDuring(app, "존재하지 않는 모임입니다.", openGame(app, games.yesterday));
});

journey("a bowler of a running game chooses between all scores and their own", async ({ app }) => {
  // Reads the name of the last route nested in the last root route. It is undefined until that
  // nested state exists, hence the polling by the callers.
  const front = () =>
    app.page.evaluate(
      () => window.tovrin?.navigationState?.()?.routes.at(-1)?.state?.routes.at(-1)?.name,
    );
  await app.signIn();
  await openGame(app, games.tonight, clubs.managed);
  await app.see("클럽원 다 함께 기록을 입력을 할 수 있습니다.");
  await app.settle();
  await app.press("등록 / 수정");
  await app.press("나의 기록");
  await expect.poll(front).toBe("RecordSelf");
  await app.press("뒤로");

  await app.press("등록 / 수정");
  await app.press("전체 수정");
  await expect.poll(front).toBe("Record");
});

const rootRoutes = (app: App) =>
  app.page.evaluate(() => window.tovrin?.navigationState?.()?.routes.map(({ name }) => name));

journey(
  "the header leads to the club when asked to, from the game's page only",
  async ({ app }) => {
    await app.signIn();
    await app.open("GamesNavigation", {
      clubId: clubs.own,
      gameId: games.toAnswer,
      back: "ClubsNavigation",
    });
    await app.press("참석자 변경");
    await app.see("신규회원생성");
    // The first step back only closes the attendance page. The second, from the game itself,
    // follows the `back` parameter and leaves the club above Main, with the game no longer in the
    // stack.
    await app.press("뒤로");
    await app.seeNo("신규회원생성");
    await app.press("뒤로");
    await expect.poll(() => rootRoutes(app)).toEqual(["Main", "ClubsNavigation"]);
  },
);

journey("a long thread is read page by page, up to the first empty one", async ({ app }) => {
  const token = await app.signIn();
  const ids = { club_idx: clubs.own, game_idx: games.toAnswer };
  // Numbers 3 to 25 add 23 comments to the 2 that the game has, which makes the 25 of the label.
  for (let number = 3; number <= 25; number++)
    await app.server.api("club/comment/insert", { ...ids, content: `${number}번째 댓글` }, token);
  await openGame(app, games.toAnswer);
  await labelled(app, "댓글 25");

  const pages = async () =>
    (await app.sent(`apiv2/clubs/${clubs.own}/games/${games.toAnswer}/comments`)).flatMap(
      (request) => new URL(request.url()).searchParams.get("page") ?? [],
    );
  expect(await pages()).toEqual(["1"]);
  await app.page.mouse.move(195, 400);
  // Five turns are more than the thread needs, so a reader that went on after the empty third page
  // would show up as a request for page 4.
  for (let turn = 0; turn < 5; turn++) {
    await app.page.mouse.wheel(0, 3000);
    await app.settle();
  }
  await app.see("25번째 댓글");
  expect(await pages()).toEqual(["1", "2", "3"]);
});

journey(
  "a game that a link opened with nothing beneath gives way to its club when deleted",
  async ({ app }) => {
    await app.signIn();
    await app.start(`/?link=tovrin://club/${clubs.own}/game/${games.toAnswer}`);
    await app.press("모임 메뉴");
    // The game is the only root route, so there is nothing to go back to after the deletion; the
    // club must take its place.
    expect(await rootRoutes(app)).toEqual(["GamesNavigation"]);
    await app.press("삭제하기");
    await app.press("확인");
    await app.see(/^삭제되었습니다\.$/);
    await expect.poll(() => rootRoutes(app)).toEqual(["ClubsNavigation"]);
    await app.seeNo("존재하지 않는 모임입니다.");
  },
);

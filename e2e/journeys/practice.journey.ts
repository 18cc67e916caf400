import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const practices = (app: App) =>
  app.server.rows<{ id: number; memo: string; scores: string }>(
    `select practices.id, memo, group_concat(score order by game_no) as scores
     from practices left join scores on practice_id = practices.id
     where member_id = ? group by practices.id order by practices.id desc`,
    people.demo,
  );

/** The figures of the member's page that a practice has a part in. */
async function figures({ page }: App) {
  const text = (await page.locator("#root").innerText()).replaceAll(",", "");
  const read = (pattern: RegExp) => Number(pattern.exec(text)?.[1]);
  return {
    average: read(/(\d+) Games\s+Practice Average/),
    chart: read(/AVG\s+\/ (\d+)게임/),
    center: read(/(\d+)게임\s+연습게임/),
  };
}

journey(
  "six games of an evening change every figure of the member, and change them back when deleted",
  async ({ app }) => {
    await app.signIn();
    await app.press("마이볼링");
    await expect.poll(() => figures(app), { timeout: 20_000 }).not.toContain(NaN);
    await app.settle();
    const before = await figures(app);
    expect(Object.values(before)).not.toContain(NaN);
    const known = await practices(app);

    await app.press("연습게임기록");
    await app.press("간편기록");
    await app.field("G1").click();
    // A nine is a slip: one step back, and it is typed anew. After 95 no third digit can follow.
    await app.page.keyboard.type("187198219");
    await app.page.keyboard.press("Backspace");
    await app.page.keyboard.type("21015622095");
    await app.press("올커버");
    await app.press("G3 올커버");
    await app.press("저장");
    await app.see("기록이 등록되었습니다.");

    await expect
      .poll(() => figures(app), { timeout: 10_000 })
      .toEqual({
        average: before.average + 6,
        chart: before.chart + 6,
        center: before.center + 6,
      });
    await app.see("1066");
    const [added, ...others] = await practices(app);
    expect(added?.scores).toBe("187,198,210,156,220,95");
    expect(others).toEqual(known);

    await app.open("RecordsIndex");
    await app.press("연습게임");
    await app.see("1066");
    await app.press("기록 수정 및 삭제");
    await app.press("삭제하기");
    await app.press("확인");
    await app.see("삭제되었습니다.");
    await app.seeNo("1066");
    await app.page.goBack();
    await expect.poll(() => figures(app), { timeout: 10_000 }).toEqual(before);
    expect(await practices(app)).toEqual(known);
  },
);

journey(
  "a refused save says why and keeps what was typed; a double tap saves once",
  async ({ app }) => {
    await app.signIn();
    const known = await practices(app);
    await app.open("PracticesCreate");
    await app.press("간편기록");
    await app.field("G1").fill("201");
    await app.server.fail("api/my/practice/insert", { message: "점검 중입니다.", times: 1 });
    await app.press("저장");
    await app.see("점검 중입니다.");
    expect(await app.field("G1").inputValue()).toBe("201");

    await app.server.delay("api/my/practice/insert", 300, 1);
    await app.page.getByRole("button", { name: "저장" }).dblclick();
    await app.see("기록이 등록되었습니다.");
    expect(await practices(app)).toHaveLength(known.length + 1);
  },
);

journey(
  "a record open on two phones is as the last one saved it, and stays deleted",
  async ({ app, friend }) => {
    const [typed] = await app.server.rows<{ id: number }>(
      `select id from practices where member_id = ? and player_name = ''
       order by played_on desc limit 1`,
      people.demo,
    );
    const edit = { pgr_seq: typed?.id };
    for (const phone of [app, friend]) {
      await phone.signIn();
      await phone.open("PracticesEdit", edit);
      await phone.field("G1").waitFor();
    }
    const stored = async () => (await practices(app)).find(({ id }) => id === typed?.id);
    const [, second, third] = (await stored())?.scores.split(",") ?? [];

    await app.field("G1").fill("201");
    await app.press("저장");
    await app.see("기록이 변경되었습니다.");
    await friend.field("G1").fill("202");
    await friend.field("메모를 입력해주세요.(200자)").fill("둘째 폰");
    await friend.press("저장");
    await friend.see("기록이 변경되었습니다.");
    expect(await stored()).toMatchObject({
      memo: "둘째 폰",
      scores: ["202", second, third].join(),
    });

    await app.open("PracticesEdit", edit);
    await app.field("G1").fill("203");
    await friend.open("RecordsIndex");
    await friend.press("연습게임");
    await friend.page.getByText("202", { exact: true }).filter({ visible: true }).first().waitFor();
    await friend.server.api(
      "my/practice/delete",
      { ...edit, is_del: "T" },
      await friend.server.signIn(),
    );
    await app.press("저장");
    await app.see("기록을 찾을 수 없습니다.");
    expect(await app.field("G1").inputValue()).toBe("203");
  },
);

journey("games of the lane machine become a record, right to the last mark", async ({ app }) => {
  await app.signIn();
  await app.open("PracticesCreate");
  // The centre where the member bowled last has such machines.
  await app.press("내기록\n검색하기");
  await app.see("이름을 입력해주세요.");
  await app.field("이름").fill("김하늘");
  await app.press("내기록\n검색하기");
  await app.see("레인을 선택해주세요.");
  await app.page.getByRole("combobox").click();
  await app.press("7");
  await app.press("내기록\n검색하기");
  await app.see("다시검색하기");
  const games = app.page.getByRole("checkbox");
  expect(await games.count()).toBe(4);
  for (const game of await games.all()) await game.click();
  await games.first().click();
  await app.press("저장(3)");
  await app.see("기록이 등록되었습니다.");

  const kept = await app.server.rows<{ marks: string; totals: string; score: number }>(
    `select marks, totals, scores.score from lane_links
       join lane_games on lane_games.id = lane_game_id
       join scores on scores.practice_id = lane_links.practice_id
         and scores.score = lane_games.score
     where lane_links.practice_id = (select max(id) from practices) order by start_time`,
  );
  expect(kept).toHaveLength(3);

  await app.open("RecordsIndex");
  await app.press("연습게임");
  const total = kept.reduce((sum, { score }) => sum + score, 0);
  await app.page.getByText(String(total), { exact: true }).first().click();
  const sheet = app.page.getByRole("dialog");
  await sheet.getByText("7레인").first().waitFor();
  const text = (await sheet.innerText()).replaceAll(/\s+/g, " ");
  for (const { totals } of kept)
    for (const running of totals.split(" ")) expect(text).toContain(running);
});

/*
 * Checks the member's record lists: deleting a practice, showing, sharing and removing a lane
 * machine's record, switching filters, and records with hardly any data. The expected values are
 * read from the database first, and a card is then found by its sum or average, so that number has
 * to be unique among the cards. A refused deletion comes before the accepted one, to show that the
 * record outlives the failure.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/**
 * The sum finds the card on screen, and games is the amount by which the headline must drop after
 * the deletion.
 */
interface Evening {
  id: number;
  sum: number;
  games: number;
}

/** The latest practice of the demo member whose scores were typed, and whose sum tells it apart. */
const typedPractice = async (app: App): Promise<Evening> => {
  const practices = await app.server.rows<Evening & { isTyped: number }>(
    `select practices.id, sum(score) as sum, count(*) as games,
       not exists (select 1 from lane_links where practice_id = practices.id) as isTyped
     from practices join scores on practice_id = practices.id
     where member_id = ? group by practices.id order by played_on desc`,
    people.demo,
  );
  // The rows come newest first, so find returns the latest match. A sum that occurs twice would
  // fit two cards: with typed practices of 540, 512 and 540 the one with 512 is taken.
  const practice = practices.find(
    ({ isTyped, sum }) => isTyped && practices.filter((other) => other.sum === sum).length === 1,
  );
  if (!practice) throw new Error("There is no such practice.");
  return practice;
};

const cardWith = (app: App, text: string | number) =>
  app.page.getByRole("button").filter({ has: app.page.getByText(String(text), { exact: true }) });

/**
 * Turns a text such as "/ 24게임" into 24.
 */
const headline = async (app: App) =>
  Number(/(\d+)게임/.exec(await app.page.getByText(/^\/ [\d,]+게임$/).innerText())?.[1]);

journey(
  "a practice that is deleted is gone from the list, and from the chart above",
  async ({ app }) => {
    const practice = await typedPractice(app);
    // A function, not a value, as the row is looked up twice: it must still be there after the
    // refused deletion and gone after the accepted one.
    const isKept = () => app.server.rows("select 1 from practices where id = ?", practice.id);
    await app.signIn();
    await app.press("마이볼링");
    await app.page.getByRole("tab", { name: "연습게임" }).click();
    await app.page.getByRole("tab", { name: "1년" }).click();
    const chart = app.page.frameLocator("iframe[title='평균 그래프']").getByRole("img");
    await expect.poll(() => chart.getAttribute("aria-label")).toMatch(/^현재 평균 \d/);

    const card = cardWith(app, practice.sum);
    await card.click();
    await app.see(/지난연습대비 \d+점 (상승|하락)/);
    await app.see(`/ ${practice.sum} /`);
    await app.page.keyboard.press("Escape");
    await app.seeNo(/지난연습대비/);

    const before = await headline(app);
    // The edit button stands beside the card's button and not inside it, so the search starts from
    // the parent.
    await card.locator("..").getByLabel("기록 수정 및 삭제").click();
    await app.press("삭제하기");
    await app.see("삭제 후에는 복구가 불가합니다.");
    await app.server.fail("api/my/practice/delete", { message: "점검 중입니다.", times: 1 });
    await app.press("삭제하기");
    await app.see("점검 중입니다.");
    expect(await isKept()).toHaveLength(1);

    await app.press("삭제하기");
    await app.see("삭제되었습니다.");
    await card.waitFor({ state: "detached" });
    expect(await isKept()).toEqual([]);
    // With 24 games before and a practice of 3, the headline must come down to 21. It is polled
    // because the number may change a moment after the card has gone.
    await expect.poll(() => headline(app)).toBe(before - practice.games);
  },
);

journey(
  "an evening on a lane machine: every ball, shown to the club, then taken off",
  async ({ app, friend }) => {
    // One game of the evening has a frame that the machine could not read.
    const games = await app.server.rows<{ entry_id: number; marks: string; totals: string }>(
      `select lane_links.entry_id, marks, totals
     from lane_links join lane_games on lane_games.id = lane_game_id
     where lane_links.entry_id = (
       select records.entry_id from records join lane_links on lane_links.entry_id = records.entry_id
       where member_id = ? order by played_on desc limit 1)
     order by start_time`,
      people.demo,
    );
    const entry = games[0]?.entry_id ?? 0;
    // Fetches what the screen will need: the sum of the typed scores to find the card, the club's
    // name to find its chat room, and another member of that room, as whom the second browser
    // signs in.
    const [typed] = await app.server.rows<{ sum: number; club: string; fellow: string }>(
      `select sum(score) as sum, clubs.name as club, (
         select email from room_members join members on members.id = member_id
           join chat_rooms on chat_rooms.id = room_id
         where chat_rooms.club_id = clubs.id and state = 'T' and members.id <> ? limit 1) as fellow
       from scores join game_entries on game_entries.id = entry_id
         join games on games.id = game_id join clubs on clubs.id = games.club_id
       where entry_id = ?`,
      people.demo,
      entry,
    );
    await app.signIn();
    await app.press("마이볼링");
    await app.press("클럽전체");
    const card = cardWith(app, typed?.sum ?? 0);
    await card.click();

    const sheet = app.page.getByRole("dialog", { name: "기록 상세" });
    // innerText reads what is there at that moment, so the lanes have to be visible first.
    await sheet.getByText("7레인").first().waitFor();
    // Strikes, spares and misses are drawn; pins and running scores are text.
    const text = (await sheet.innerText()).replace(/\s+/g, " ");
    for (const { marks, totals } of games) {
      const running = totals.trim().split(/\s+/);
      // Frames are split at two or more spaces, and each gives its digits followed by its running
      // total. Marks "9 /  8 1" with totals "18 27" give 9 18 8 1 27, and the final total is added
      // once more at the end. A frame with ER shows no total but still counts in the index, so the
      // frames after it keep their own totals.
      const shown = marks
        .trim()
        .split(/\s{2,}/)
        .flatMap((frame, index) =>
          frame.includes("ER") ? ["ER"] : [...frame.replace(/\D/g, ""), running[index]],
        );
      expect(text).toContain([...shown, running.at(-1)].join(" "));
    }

    await app.press("클럽채팅방에 자랑하기");
    await app.see("전송합니다.");
    await app.press("확인");
    await app.see(/채팅방에 전송했습니다/);
    await friend.signIn(typed?.fellow);
    await friend.open("ChatsIndex");
    await friend.press(typed?.club ?? "");
    await friend.page.locator("img[src*='/record/']").waitFor();

    await app.seeNo("전송합니다.");
    await card.click();
    await app.press("삭제");
    await app.see("클럽 기록은 삭제되지 않습니다.");
    await app.server.fail("api/lps/record/delete", { message: "점검 중입니다.", times: 1 });
    await app.press("확인");
    await app.see("점검 중입니다.");
    await app.press("확인");
    await app.see("자동기록이 삭제되었습니다.");
    // Only the links to the machine's games go. The card is still found by its typed sum below and
    // offers to attach a record again.
    expect(await app.server.rows("select 1 from lane_links where entry_id = ?", entry)).toEqual([]);
    await card.locator("..").getByText("자동기록하기").waitFor();
  },
);

journey("while a filter loads, the previous filter's records are gone", async ({ app }) => {
  await app.signIn();
  await app.press("마이볼링");
  const ownPractices = app.page.getByLabel("기록 수정 및 삭제");
  // Without this wait the count of zero below could pass before the list had loaded at all.
  await ownPractices.first().waitFor();
  await app.neverAnswer("api/my/record/current");
  await app.press("클럽전체");
  await expect.poll(() => ownPractices.count()).toBe(0);
});

journey("records with only their scores are listed and open", async ({ app }) => {
  const practice = { is_practice: "T", is_me: "T", game_count: "1", center_name: "잠실" };
  // Numbers come as text here. The first record has a null date and lacks the club and memo
  // fields, while the second has them as null, so both kinds of absence are covered.
  const data = [
    { ...practice, pgr_seq: 1, game_date: null, game1_score: "199", sum: "199", avr: "199.0" },
    {
      ...practice,
      pgr_seq: 2,
      game_date: `${new Date().getFullYear()}-01-01`,
      club_name: null,
      memo: null,
      game1_score: "200",
      sum: "200",
      avr: "200.0",
    },
  ];
  await app.stub("api/my/record/", { data });
  await app.signIn();
  await app.press("마이볼링");

  const colorOf = (average: string, text = average) =>
    cardWith(app, average)
      .getByText(text)
      .evaluate((element) => getComputedStyle(element).color);
  // The centre's colour on the same card serves as the reference: an average of 199.0 shares it,
  // and 200.0 must stand out.
  const blue = await colorOf("199.0", "잠실");
  expect(await colorOf("199.0")).toBe(blue);
  expect(await colorOf("200.0")).not.toBe(blue);
  // Without a club, no divider stands before the centre.
  expect(await cardWith(app, "200.0").getByText("잠실").locator("xpath=../*").count()).toBe(1);

  await cardWith(app, "199.0").click();
  await app.see("/ 199 /");
  // The missing date must not be formatted. The check follows the wait for the scores, since on a
  // sheet that is not yet open the text would be absent anyway.
  await app.seeNo("Invalid Date");
  await app.page.keyboard.press("Escape");

  await app.open("RecordsIndex");
  await app.page.getByRole("combobox").waitFor();
  await cardWith(app, "200.0").last().click();
  await app.see("/ 200 /");
});

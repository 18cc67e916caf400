/*
 * Compares the average cards on a member's page with figures worked out from the `bowled` rows, so
 * a mistake in the server's own sums shows up. The first two journeys read the games, format the
 * expected average and look for it on the card in front. The last one uses fixed texts for members
 * with no games or a few.
 */
import dayjs from "dayjs";
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/** A woman who bowls 220 in her club: a handicap of 12, and the highest level. */
const master = 27;

/** What a member's games come to, counted here and not by the server. */
async function bowled({ server }: App, member: number, kind: "club" | "practice" | "all") {
  // The list has three places, so a single kind is repeated: club games pass 1, 1, 1 and all games
  // pass 1, 2, 3.
  const games = await server.rows<{ score: number; played_on: string }>(
    "select score, played_on from bowled where member_id = ? and kind in (?, ?, ?) order by played_on",
    member,
    ...{ club: [1, 1, 1], practice: [3, 3, 3], all: [1, 2, 3] }[kind],
  );
  // On 15 June the window opens on 16 March. Dates are compared as text, which needs `played_on`
  // to begin with year, month and day in this form.
  const start = dayjs().subtract(3, "month").add(1, "day").format("YYYY-MM-DD");
  return kind === "all" ? games : games.filter(({ played_on }) => played_on >= start);
}

/**
 * The handicap is added to each game and capped at 300 before the division: 295 and 200 with 12
 * become 300 and 212, giving 256.0. An empty list would give NaN.
 */
const averageOf = (games: { score: number }[], handicap = 0) =>
  (
    games.reduce((sum, { score }) => sum + Math.min(score + handicap, 300), 0) / games.length
  ).toFixed(1);

/** The title of the card in front; the others stand beside it, out of sight. */
const front = ({ page }: App, title: string | RegExp = / Average$/) =>
  page.getByText(title).and(page.locator(":not([aria-hidden=true] *)")).filter({ visible: true });

/**
 * The wheel acts on what lies under the mouse, hence the hover first.
 */
async function swipe(app: App, to: "left" | "right", title: string) {
  await front(app).hover();
  await app.page.mouse.wheel(to === "left" ? 300 : -300, 0);
  await front(app, title).waitFor();
  await app.rest();
}

const handicap = ({ page }: App) =>
  page.getByRole("switch", { name: "토브린핸디" }).filter({ visible: true });

journey(
  "the club card tells the average, with and without handicap, and the level",
  async ({ app }) => {
    const games = await bowled(app, master, "club");
    await app.signIn();
    await app.open("MembersShow", { member_idx: master });
    await app.see(averageOf(games));
    await app.see(`${games.length} Games`);
    await app.see("호두과자님은 마귀&마녀 레벨입니다.");

    await handicap(app).click();
    await app.see(averageOf(games, 12));

    await app.press("레벨기준");
    const levels = await app.page.getByRole("dialog").innerText();
    // Splitting at white space ignores the dialog's layout but still checks the order of the
    // levels.
    expect(levels.split(/\s+/)).toEqual(
      "레벨기준 마귀&마녀 볼고수2 볼고수1 볼중수2 볼중수1 볼린이2 볼린이1 신생아2 신생아1 거북이".split(
        " ",
      ),
    );
  },
);

journey(
  "a perfect game shines on the practice card and on the card of all times",
  async ({ app }) => {
    const [practice, all] = [
      await bowled(app, people.demo, "practice"),
      await bowled(app, people.demo, "all"),
    ];
    // Games come oldest first, so this is the earliest 300 of the window; both cards are expected
    // to show its date.
    const perfect = practice.find(({ score }) => score === 300);
    await app.signIn();
    await app.press("마이볼링");
    await app.see("Club Average");
    // Switched on before the swipes, so that the last line can prove the choice outlives a trip to
    // the other cards.
    await handicap(app).click();

    for (const [title, games] of [
      ["Practice Average", practice],
      ["Total Average", all],
    ] as const) {
      await swipe(app, "left", title);
      await app.see(averageOf(games));
      await app.see(`${games.length} Games`);
      await app.page.getByRole("img", { name: "퍼펙트" }).waitFor();
      await app.see(dayjs(perfect?.played_on).format("YY’ MM. DD"));
      expect(await handicap(app).count()).toBe(0);
    }
    await swipe(app, "right", "Practice Average");
    await swipe(app, "right", "Club Average");
    expect(await handicap(app).getAttribute("aria-checked")).toBe("true");
  },
);

journey("whoever is new finds empty cards that ask for games", async ({ app }) => {
  await app.signIn();
  await app.open("MembersShow", { member_idx: people.withoutGames });
  await app.see("Club Average");
  await app.see("0.0");
  await app.see("0 Games");
  await app.press("닫기");
  await app.press("레벨기준");
  await app.see("거북이");
  await app.page.keyboard.press("Escape");

  // With practice games alone, these come first.
  await app.open("MembersShow", { member_idx: people.withFewGames });
  await app.see("8 Games");
  expect(await handicap(app).count()).toBe(0);
  await swipe(app, "left", "Club Average");
  await handicap(app).waitFor();
});

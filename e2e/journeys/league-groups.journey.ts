/*
 * Follows a league's final from the organiser's invitation to the member's payment or refusal.
 * Steps are taken on the screen, and the outcome is read back from the server's database through
 * one shared query, so that a journey sees what was stored and not just what is shown. The first
 * journey runs two apps side by side, the organiser's and the invited member's, and relies on the
 * organiser's list being out of date after the payment.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { groups, leagues } from "../../server/leagues/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

interface Entry {
  id: number;
  member_id: number;
  name: string;
  email: string;
  phone: string;
  is_side: number;
  /**
   * The journeys below meet "join" for an open invitation, "confirm" after the payment and "drop"
   * after giving up.
   */
  final: string | null;
}

/**
 * Sorted by name, so that taking the first row gives the same entrant on each call. A group
 * without entries gives an empty list.
 */
const entriesOf = (app: App, groupId: number) =>
  app.server.rows<Entry>(
    `select e.id, member_id, name, email, phone, is_side, final from league_entries e
      join league_regs r on r.id = reg_id join members m on m.id = member_id
      where group_id = ? order by name`,
    groupId,
  );

const box = (app: App, name: string) => app.page.getByRole("checkbox", { name, exact: true });

journey(
  "an organiser sets the side game and the final; the invited member pays",
  async ({ app, friend }) => {
    const [entry] = await entriesOf(app, groups.organisedSecond);
    if (!entry) throw new Error("The group is empty.");
    const stored = async () => (await entriesOf(app, groups.organisedSecond))[0];
    const path = `apiv2/leagues/${leagues.organised}/groups/${groups.organisedSecond}/members/${entry.id}`;
    const [side, final] = [box(app, `${entry.name} 사이드`), box(app, `${entry.name} 결선`)];

    await app.signIn();
    await app.open(["LeagueNavigation", "Management"], { leagueId: leagues.organised });
    await app.see("총 15명");
    await app.page.getByRole("radio", { name: "오후조" }).click();
    await app.see(new RegExp(entry.phone));
    await app.press("특별핸디/사이드");
    await app.field("이름 검색").pressSequentially(entry.name);
    await expect.poll(() => app.page.getByRole("checkbox").count()).toBe(2);

    await app.server.fail(path, { times: 1, message: "점검 중입니다." });
    await side.click();
    await app.see("점검 중입니다.");
    await expect.poll(() => side.isChecked()).toBe(false);

    // Three clicks from unchecked end at checked, with true, false and true sent on the way.
    await side.click({ clickCount: 3 });
    await final.click();
    await expect.poll(stored).toMatchObject({ is_side: 1, final: "join" });
    // The first request was the one made to fail, so it is left out; the rest must be the later
    // clicks in their order.
    const sent = (await app.sent(path)).slice(1).map((request): unknown => request.postDataJSON());
    expect(sent).toEqual([{ side: true }, { side: false }, { side: true }, { final: "join" }]);

    await friend.signIn(entry.email);
    await friend.open(["LeagueNavigation", "Join"], {
      leagueId: leagues.organised,
      groupId: groups.organisedSecond,
    });
    await friend.see("결선 진출을 축하합니다🥳");
    await friend.pressTwice("결선참가비 결제하기");
    await friend.see("결제수단");
    expect(await friend.sent("apiv2/orders")).toHaveLength(1);
    await friend.page.getByRole("radio").first().click();
    await friend.press("결제하기");
    await friend.page.frameLocator("iframe").getByText("결제 승인").click();
    await friend.press("참가자 명단 확인하기");
    await friend.page.getByRole("tab", { name: "결선" }).click();
    await friend.see("총 1명");
    await friend.seeNo("결선참가비 결제하기");

    // The organiser's list still shows the invitation as open.
    await final.click();
    await app.see("이미 결선 참가가 확정된 참가자입니다.");
    // The refused click must also bring the list up to date: the box can no longer be pressed.
    await expect.poll(() => final.isDisabled()).toBe(true);
    expect(await stored()).toMatchObject({ final: "confirm" });

    await app.press("뒤로", app.header);
    await app.page.getByRole("img", { name: "사이드 참가" }).waitFor();
    await app.see("총 10명");
  },
);

journey("the entrant screen gives the final up, and keeps its tab", async ({ app }) => {
  const own = async () =>
    (await entriesOf(app, groups.qualifying)).find(({ member_id }) => member_id === people.demo);
  const dialog = app.page.getByRole("dialog");
  await app.signIn();
  await app.open(["LeagueNavigation", "Join"], { leagueId: leagues.final, groupId: 999 });
  await app.see("총 16명");

  await app.server.fail(`apiv2/leagues/${leagues.final}/final-drop`, {
    times: 1,
    message: "점검 중입니다.",
  });
  // The failure is used up in the first round, so the second succeeds. The dialog has to be
  // detached before the next round, or its button could take the press meant to open a new one.
  for (const outcome of ["점검 중입니다.", "포기되었습니다."]) {
    await app.press("포기하기");
    await app.press("포기하기", dialog);
    await app.see(outcome);
    await dialog.waitFor({ state: "detached" });
  }
  await app.see(/곧 대회가 시작됩니다/);
  await app.seeNo("결선참가비 결제하기");
  expect(await own()).toMatchObject({ final: "drop" });

  await app.page.getByRole("tab", { name: "예선 2조" }).click();
  await app.see("신청 내역이 없습니다.");
  const path = `leagues/${leagues.final}/groups`;
  const list = (await app.server.apiv2<object[]>("GET", path)).body;
  // Counts differ by position, 20 for the first group and 21 for the second, so the total shows
  // which tab is open after the list is sorted again.
  const grown = list.map((group, index) => ({ ...group, members: { current: 20 + index } }));
  await app.stub(`apiv2/${path}`, grown);
  await app.press("가나다순");
  await app.press("에버순");
  await app.see("총 21명");
});

journey("the competition's page offers the final until it is given up", async ({ app }) => {
  const dialog = app.page.getByRole("dialog");
  const open = () => app.open(["LeagueNavigation", "Show"], { leagueId: leagues.final });
  await app.signIn();
  await open();
  await app.see(/김하늘님,\s결선 진출을 축하합니다/);
  await app.press("결선참가비 결제하기", dialog);
  await app.see("결제수단");
  await app.see(/20,000/);
  await app.press("뒤로", app.header);
  await app.see("상세요강보기");
  expect(await dialog.count()).toBe(0);

  await app.start();
  await open();
  await app.press("포기하기", dialog);
  // Both buttons read 포기하기, so the question has to be on the screen before the second press, which
  // could otherwise meet the first button again.
  await app.see(/결선을 포기하시겠습니까/);
  await app.press("포기하기", dialog);
  await app.see("결선 참가가 취소되었습니다.");
  await app.settle();
  await dialog.waitFor({ state: "detached" });
  // The group has other entrants too, so the member's row is looked for among them.
  expect(await entriesOf(app, groups.qualifying)).toContainEqual(
    expect.objectContaining({ member_id: people.demo, final: "drop" }),
  );
});

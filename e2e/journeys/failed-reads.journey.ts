/*
 * Checks that a read which fails is announced as a failure, not shown as an empty list or a zero,
 * and that it can be retried. The table names a screen, the request to refuse and the texts to
 * expect; the loop at the end runs one journey per subject. Each case refuses the request, opens
 * the screen, waits for the notice, lets the server recover and presses retry.
 */
import { expect } from "vitest";

import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import { groups, leagues } from "../../server/leagues/demo.ts";
import { missions } from "../../server/missions/demo.ts";
import { journey } from "../support/journey.ts";
import { entryOf, findScreens } from "../support/screenTable.ts";
import { holdBack } from "../support/steps.ts";

const club = `apiv2/clubs/${clubs.own}`;
/**
 * Sent as the server's message. Cases that expect this very text are screens that pass the message
 * on; the others have a notice of their own.
 */
const REFUSAL = "점검 중입니다.";

type Text = string | RegExp;
/**
 * `notice` must appear after the failure and `loaded` after the retry. `presses` are buttons
 * pressed once the screen is open, for reads that show further in: the draw's entries need "상세안내"
 * and then "나의 참여 내역".
 */
type Case = [screen: string, path: string, notice: Text, loaded: Text, ...presses: string[]];

/**
 * The order within a subject matters, because the loop compares each case with the one before it
 * to decide whether to sign in again.
 */
const cases: Record<string, Case[]> = {
  "a club's home": [
    ["Show/Home", `${club}/honors`, /명예의 전당을 불러오지/, "PERFECT"],
    ["Show/Home", `${club}/ranks/last`, /랭킹을 불러오지/, /^1위$/],
  ],
  "join requests and games": [
    ["Admin/Members", `${club}/members/requests`, /가입대기 회원을 불러오지/, /가입대기 \d+명/],
    [
      "GamesNavigation/Show",
      `${club}/games/${games.toAnswer}/members`,
      /참석 명단을/,
      /참석 [1-9]\d*명/,
    ],
    ["EditWaitMember", `${club}/games/${games.toAnswer}/members`, REFUSAL, /마포핀왕/],
  ],
  "lessons and held pins": [
    ["PointShop/Main/Show", "apiv2/bluepin/balances", /보유핀을 불러오지/, "340개"],
    ["LessonNavigator/Main/Home", "lesson/students/classes", "불러오지 못했습니다.", "다음 레슨일"],
    [
      "LessonNavigator/Main/Home",
      "lesson/classes/regist",
      "불러오지 못했습니다.",
      "신청한 레슨이 있어요",
    ],
    ["LessonNavigator/Main/Home", "lesson/teachers", "불러오지 못했습니다.", "12 곳이 있어요"],
    ["LessonNavigator/List", "lesson/teachers", REFUSAL, "흔들림 없는 클래식 자세 교정"],
    ["LessonNavigator/CashHistory", "lesson/cash/balance", /캐쉬를 불러오지/, /^레슨 캐쉬$/],
  ],
  "keywords, regions and competitions": [
    ["UserLocationEdit", "apiv2/members/locations", REFUSAL, "(잠실동) 잠실 스트라이크센터"],
    ["MarketNotifications", "apiv2/markets/keywords", REFUSAL, "3 / 10"],
    ["LeagueNavigation/Regist", `apiv2/leagues/${leagues.open}/forms`, REFUSAL, "정원 초과"],
    ["LeagueNavigation/Terms", `apiv2/leagues/${leagues.open}/terms`, REFUSAL, /참가비와 환불/],
    [
      "LeagueNavigation/Join",
      `apiv2/leagues/${leagues.organised}/groups/${groups.organisedSecond}/my`,
      /신청 내역을 불러오지/,
      "신청 내역이 없습니다.",
    ],
  ],
  "applications and missions": [
    ["CentersAppliesIndex", "api/center/auth/list", /신청 내역을 불러오지/, "재신청"],
    [
      "MissionShow:closedSolo",
      `apiv2/missions/${missions.closedSolo}/solo/myrecords`,
      /참가기록을 불러오지/,
      "나의참가현황",
    ],
    // The entries of the contest before are not shown in its place.
    [
      "MissionShow:solo",
      `apiv2/missions/${missions.solo}/solo/myrecords`,
      /참가기록을 불러오지/,
      "나의참가현황",
    ],
    [
      "MissionShow:club",
      `apiv2/missions/${missions.club}/votes/myclubs`,
      /가입한 클럽을 불러오지/,
      "잠실 스트라이커즈",
    ],
    [
      "MissionShow:draw",
      `apiv2/draw/${missions.draw}/my`,
      /참여 내역을 불러오지/,
      /응모내역이 없습니다/,
      "상세안내",
      "나의 참여 내역",
    ],
  ],
  "pins and daily events": [
    ["MissionShow:draw", "apiv2/bluepin/balances", /보유핀을 불러오지/, "340개", "응모하기"],
    ["Attendance", "apiv2/bluepin/attendance", /출석 정보를 불러오는/, "28일차"],
    ["LuckyDraw", "apiv2/missions/daily/lucky-draw", "다시 시도", "뽑기 시작하기"],
    ["SecondChallenge", "apiv2/missions/daily/second-challenge", "다시 시도", "도전하기"],
  ],
};

/** Some of their notices go only when the answer has come. */
const staysUntilAnswered = ["applications and missions", "pins and daily events"];

// One journey runs all cases of its subject in the same app, so data loaded by one case can still
// be there for the next.
for (const [subject, reads] of Object.entries(cases)) {
  journey(
    `a failed read is not shown as empty, and can be retried: ${subject}`,
    async ({ app }) => {
      for (const [index, [screen, path, notice, loaded, ...presses]] of reads.entries()) {
        const before = reads[index - 1];
        // Only a first read shows the notice: what the case before has loaded must be forgotten.
        if (!before || before[0] === screen || before[1] === path) {
          await app.signIn();
          await app.answer({ position: { latitude: 37.511, longitude: 127.088 } });
        }
        // The first match is taken; a name that matches nothing stops the journey instead of
        // passing unnoticed.
        const [row] = findScreens(screen);
        if (!row) throw new Error(`No screen is named ${screen}.`);
        const { name, params } = await entryOf(row, app.server);
        // No number of times is given, so the refusal lasts until `recover` below.
        await app.server.fail(path, { status: 400, message: REFUSAL });
        await app.open(name, params);
        for (const button of presses) await app.press(button);
        await app.see(notice);
        await app.settle();
        await app.server.recover();
        // Must be set between the recovery and the retry, so that it catches the retried request.
        // For the subjects listed above there is no hold, since their notice would not go while
        // the answer is kept back.
        const answer = staysUntilAnswered.includes(subject) ? undefined : await holdBack(app, path);
        // Several failed parts may offer a retry at once; the first is pressed.
        await app.text("다시 시도").first().click();
        await app.seeNo(notice);
        // Nor is what is on its way shown as none.
        if (answer) expect(await app.text(/^0\D?$/).count()).toBe(0);
        // Lets the held answer through; without this the loaded text would not come.
        answer?.();
        await app.see(loaded);
      }
    },
  );
}

import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import { leagues } from "../../server/leagues/demo.ts";
import { missions } from "../../server/missions/demo.ts";
import { journey } from "../support/journey.ts";
import { entryOf, findScreens } from "../support/screenTable.ts";

const club = `apiv2/clubs/${clubs.own}`;
const REFUSAL = "점검 중입니다.";

type Case = [screen: string, path: string, notice: string | RegExp, loaded: string | RegExp];

const cases: Record<string, Case[]> = {
  "clubs and games": [
    ["Show/Home", `${club}/honors`, /명예의 전당을 불러오지/, "명예의 전당"],
    ["Admin/Members", `${club}/members/requests`, /가입대기 회원을 불러오지/, /가입대기 \d+명/],
    [
      "GamesNavigation/Show",
      `${club}/games/${games.toAnswer}/members`,
      /참석 명단을/,
      /참석 [1-9]\d*명/,
    ],
  ],
  "lessons, keywords and terms": [
    ["LessonNavigator/Main/Home", "lesson/teachers", "불러오지 못했습니다.", "12 곳이 있어요"],
    ["LessonNavigator/List", "lesson/teachers", REFUSAL, "흔들림 없는 클래식 자세 교정"],
    ["MarketNotifications", "apiv2/markets/keywords", REFUSAL, "3 / 10"],
    ["LeagueNavigation/Terms", `apiv2/leagues/${leagues.open}/terms`, REFUSAL, /참가비와 환불/],
  ],
  "applications and missions": [
    ["CentersAppliesIndex", "api/center/auth/list", /신청 내역을 불러오지/, "재신청"],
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
  ],
};

for (const [subject, reads] of Object.entries(cases)) {
  journey(
    `a failed read is not shown as empty, and can be retried: ${subject}`,
    async ({ app }) => {
      await app.signIn();
      await app.answer({ position: { latitude: 37.511, longitude: 127.088 } });
      for (const [screen, path, notice, loaded] of reads) {
        const [row] = findScreens(screen);
        if (!row) throw new Error(`No screen is named ${screen}.`);
        const { name, params } = await entryOf(row, app.server);
        await app.server.fail(path, { status: 400, message: REFUSAL });
        await app.open(name, params);
        await app.see(notice);
        await app.settle();
        await app.server.recover();
        await app.text("다시 시도").first().click();
        await app.seeNo(notice);
        await app.see(loaded);
      }
    },
  );
}

/*
 * Keeps the demo banners as plain data with three uses: the seed writes a row for each, the
 * lettering script turns the words into a PNG, and the drawing lays that PNG over a gradient and a
 * scene. Both pictures take their size from the same entry of `formats`, so the words land where
 * they were laid out. A theme is split between them: `from` and `to` are read while drawing, `ink`
 * and `accent` are fixed in the PNG. A changed `text` placement or size therefore needs new
 * lettering too, a changed `scene` placement does not.
 */
import type { BannerLocation } from "../../src/core/ads/types.ts";
import type { Scene } from "./scenes.ts";

/** Where the words begin, and where the scene's middle lies, in pixels of the picture. */
export const formats = {
  wide: { width: 1320, height: 640, text: [84, 112, 1], scene: [1010, 320, 1] },
  tile: { width: 990, height: 480, text: [60, 76, 0.84], scene: [775, 250, 0.68] },
  poster: { width: 1440, height: 1500, text: [120, 110, 1.5], scene: [930, 1110, 1.3] },
} as const;

/**
 * The ground runs from `from` at the top left to `to` towards the lower right. `ink` colours the
 * tag, its pill, the first headline line and the note; `accent` colours the second headline line.
 * Both have to stand out from the whole gradient, so the light grounds `sky`, `cream` and `mint`
 * go with dark ink.
 */
const themes = {
  navy: { from: "#0b1b5c", to: "#1458e8", ink: "#ffffff", accent: "#ffd94a" },
  violet: { from: "#4c1fb8", to: "#9161f5", ink: "#ffffff", accent: "#ffe27a" },
  teal: { from: "#04665f", to: "#16b896", ink: "#ffffff", accent: "#fff3a3" },
  red: { from: "#c2003f", to: "#ff5f6d", ink: "#ffffff", accent: "#ffe9a8" },
  night: { from: "#0f1424", to: "#36415f", ink: "#ffffff", accent: "#7fe3ff" },
  sky: { from: "#e9f2ff", to: "#bcd7ff", ink: "#0b1b5c", accent: "#0b57e3" },
  cream: { from: "#fff6dc", to: "#ffd98a", ink: "#4a2a00", accent: "#e2480b" },
  mint: { from: "#e4fbf3", to: "#a9ead6", ink: "#06403a", accent: "#058570" },
};

export interface DemoBanner {
  /**
   * Banners may share a location, as the five in "MB" do. Their order in `demoBanners` becomes
   * their `sort`.
   */
  location: BannerLocation;
  /**
   * Sets the size and both placements. A "poster" also gets a button when it is seeded.
   */
  format: keyof typeof formats;
  scene: Scene;
  theme: (typeof themes)[keyof typeof themes];
  /**
   * Goes into SVG markup as it stands, like `headline` and `note`, so a bare `&` or `<` would
   * break the lettering.
   */
  tag: string;
  /**
   * Two separate lines on the picture, joined by a space for the title of the seeded row.
   */
  headline: [string, string];
  note: string;
  /**
   * An app link or, as in `shop`, a path.
   */
  link: string;
}

/** By the names of their pictures. After a change of words or colours, run `lettering/render.ts`. */
export const demoBanners: Record<string, DemoBanner> = {
  ranking: {
    location: "MB",
    format: "wide",
    scene: "podium",
    theme: themes.navy,
    tag: "토브린 랭킹",
    headline: ["내 에버리지는", "전국 몇 위일까?"],
    note: "친구, 클럽과 순위를 겨뤄보세요",
    link: "tovrin://ranking",
  },
  mission: {
    location: "MB",
    format: "wide",
    scene: "gift",
    theme: themes.violet,
    tag: "오늘의 미션",
    headline: ["볼링도 치고", "핀도 모으고!"],
    note: "미션에 도전하고 선물 받아가세요",
    link: "tovrin://mission",
  },
  centers: {
    location: "MB",
    format: "wide",
    scene: "map",
    theme: themes.teal,
    tag: "볼링장 찾기",
    headline: ["퇴근길 한 게임,", "어디서 칠까?"],
    note: "가까운 볼링장을 한눈에 찾아보세요",
    link: "tovrin://center",
  },
  diary: {
    location: "MB",
    format: "wide",
    scene: "strike",
    theme: themes.red,
    tag: "마이볼링",
    headline: ["오늘의 스트라이크", "기록으로 남겨요"],
    note: "점수만 적으면 에버리지는 자동으로",
    link: "tovrin://dashboard",
  },
  shop: {
    location: "MB",
    format: "wide",
    scene: "bag",
    theme: themes.night,
    tag: "테사벤 X 토브린",
    headline: ["새 볼 들일 타이밍,", "볼링용품 기획전"],
    note: "토브린 계정으로 바로 쇼핑하세요",
    link: "/tessavo/page/index?tpl=goods%2Fm_bowling_main_page.html",
  },
  attendance: {
    location: "MTB",
    format: "wide",
    scene: "calendar",
    theme: themes.navy,
    tag: "출석체크",
    headline: ["하루 한 번 출석하고", "매일 핀 받기"],
    note: "오늘의 도장, 잊지 않으셨죠?",
    link: "tovrin://attendance",
  },
  pins: {
    location: "MTB",
    format: "wide",
    scene: "gift",
    theme: themes.red,
    tag: "나의 핀",
    headline: ["차곡차곡 모은 핀", "얼마나 될까?"],
    note: "사라지기 전에 내역을 확인하세요",
    link: "tovrin://bluepin/history",
  },
  records: {
    location: "MBC",
    format: "tile",
    scene: "chart",
    theme: themes.sky,
    tag: "마이볼링",
    headline: ["쑥쑥 오르는", "내 기록 한눈에"],
    note: "에버리지 그래프 보기",
    link: "tovrin://dashboard",
  },
  stamps: {
    location: "MBC",
    format: "tile",
    scene: "calendar",
    theme: themes.cream,
    tag: "출석체크",
    headline: ["도장 꾹 찍고", "오늘의 핀 받기"],
    note: "하루 한 번이면 충분해요",
    link: "tovrin://attendance",
  },
  nearby: {
    location: "MBC",
    format: "tile",
    scene: "map",
    theme: themes.mint,
    tag: "볼링장",
    headline: ["우리 동네", "볼링장 찾기"],
    note: "지역별로 둘러보기",
    link: "tovrin://center",
  },
  daily: {
    location: "LPB",
    format: "poster",
    scene: "calendar",
    theme: themes.violet,
    tag: "매일매일 출석체크",
    headline: ["오늘도 출석하고", "핀 받아가세요!"],
    note: "모은 핀은 굿즈 응모와 미션에 쓸 수 있어요",
    link: "tovrin://attendance",
  },
  contest: {
    location: "CPB",
    format: "poster",
    scene: "podium",
    theme: themes.night,
    tag: "클럽 미션",
    headline: ["우리 클럽의 실력,", "보여줄 시간!"],
    note: "클럽원들과 함께 미션에 도전하세요",
    link: "tovrin://mission",
  },
  lessons: {
    location: "MBC",
    format: "tile",
    scene: "strike",
    theme: themes.violet,
    tag: "볼링 레슨",
    headline: ["내 주변 강사님께", "제대로 배워요"],
    note: "가까운 레슨 둘러보기",
    link: "tovrin://lesson",
  },
};

/*
 * Pins down what the converter makes of an incoming URL: the in-app link it leads to and the
 * referral code it carries. Both tables share one converter, set up with a fixed host and key.
 */
import { expect, test } from "vitest";

import { createConverter } from "./convert";

/**
 * The URLs below are built on this host and key; one row expects the host with "dev-" before it to
 * work too.
 */
const convert = createConverter({ webHost: "m.tovrin.example", kakaoKey: "K1" });
const web = "https://m.tovrin.example";
const kakao = "kakaoK1://kakaolink";

// An id that is missing, zero or not a number leads to main, as `game_idx=0` and `club_idx=five`
// show, though a redirect to `/festival/0` keeps its zero. A redirect may come encoded or raw; in
// the raw form `&post_idx=9` still belongs to the target. `%E0%A4%A` is broken encoding, on which
// `decodeURIComponent` throws, and must end at main.
test.each([
  ["tovrin://club/5?x=1", "tovrin://club/5?x=1"],
  [`${web}/board/detail?board_idx=2&post_idx=100`, "tovrin://board/2/100"],
  [`${web}/board/detail?center_idx=7&board_idx=2&post_idx=100`, "tovrin://center/7/board/2/100"],
  [
    `${web}/board/club/notice/detail?club_idx=5&board_idx=2&post_idx=100`,
    "tovrin://club/5/board/2/100",
  ],
  [`${web}/board/qa?qa_idx=3`, "tovrin://qa/3"],
  [`https://dev-m.tovrin.example/club/game/detail?club_idx=5&game_idx=9`, "tovrin://club/5/game/9"],
  [`${web}/club/game/detail?club_idx=5&game_idx=0`, "tovrin://main"],
  [`${web}/club/detail?club_idx=five`, "tovrin://main"],
  [`${web}/record/summary?memberId=3`, "tovrin://main"],
  [`${web}/club/detail`, "tovrin://main"],
  [`${web}/share/receive?redirect=/board/detail?board_idx=2&post_idx=9`, "tovrin://board/2/9"],
  [`${web}/share/receive?redirect=%2Fclub%2Fdetail%3Fclub_idx%3D12&from=cafe`, "tovrin://club/12"],
  [`${web}/share/receive?redirect=/record/summary?memberId=3`, "tovrin://record/summary/3"],
  [`${web}/share/receive?redirect=/mission/7`, "tovrin://mission/7"],
  [`${web}/share/receive?redirect=%2Ffestival%2F0&from=cafe`, "tovrin://festival/0"],
  [`${web}/share/receive?redirect=/tovrinlogin/1`, "tovrin://main"],
  [`${web}/share/receive?redirect=%E0%A4%A`, "tovrin://main"],
  [`${kakao}?url=/record/summary?memberId=3`, "tovrin://record/summary/3"],
  [`${kakao}?url=/bluepin/history?tab=free`, "tovrin://bluepin/history/free"],
  [`${kakao}?url=/bluepin/history?tab=other`, "tovrin://bluepin/history"],
  [`${kakao}?luckydraw=12`, "tovrin://luckydraw/12"],
  [`${kakao}?else=12`, "tovrin:else=12"],
])("%s leads to %s", (url, link) => {
  expect(convert(url).link).toBe(link);
});

// The code sits inside the target's own query, alone or after other parameters. Without one the
// result is undefined, not an empty string.
test.each([
  [`${web}/share/receive?redirect=/main?ref_code=AB12`, "AB12"],
  [`${web}/share/receive?redirect=%2F%3Fref_code%3DAB12`, "AB12"],
  [`${kakao}?url=/club/detail?club_idx=5&ref_code=AB12`, "AB12"],
  [`${web}/club/detail?club_idx=5`, undefined],
])("%s carries the referral code %s", (url, refCode) => {
  expect(convert(url).refCode).toBe(refCode);
});

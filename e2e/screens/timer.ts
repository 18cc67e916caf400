/*
 * Lists the screens of the second challenge, from its start through the timer to the rewards.
 */
import type { Screen } from "../support/screen.ts";

const eventIdx = 2;
/** A hit that has been paid: opening its screen changes nobody's balance. */
const hit = { eventIdx, sceIdx: 1, rewardType: "pin" };
/**
 * The member as whom the pin reward is opened.
 */
const winner = 36;

/**
 * In the coupon row `rewardType` stands after `...hit`, or the "pin" in `hit` would win.
 */
export const screens: Screen[] = [
  { path: "SecondChallenge", params: { eventIdx }, shows: "7.77초", guest: "same" },
  {
    path: "SecondChallengeTimer",
    params: { eventIdx, answerTime: 7.77 },
    shows: "버튼을 누르면 바로 시작해요",
    guest: "same",
  },
  { path: "SecondChallengeReward", params: hit, shows: "하나를 선택해주세요!", guest: "same" },
  {
    path: "SecondChallengeTessavo",
    params: { ...hit, rewardType: "coupon" },
    shows: "테사벤 7천원 쿠폰 당첨",
    guest: "same",
  },
  {
    path: "SecondChallengePin",
    params: hit,
    as: winner,
    shows: "토브린 100핀 당첨",
    guest: "refused",
  },
];

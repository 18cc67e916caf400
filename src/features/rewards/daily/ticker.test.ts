/*
 * Checks the ticker's lines case by case: a missing list, an empty one, and winners of either game
 * with or without the data their line needs.
 */
import { expect, test } from "vitest";

import { tickerLines, type Ticker } from "./ticker";

/**
 * The second winner has no rewardCount, which must read as 0.
 */
const winnerList = [{ name: "김*수", rewardCount: 1000 }, { name: "이*" }];

test.each<[Ticker, string[]]>([
  [{ gameCategory: "Lucky" }, [""]],
  [{ gameCategory: "Lucky", winnerList: [] }, ["행운의 주인공은 누가 될까요?"]],
  [{ gameCategory: "Second", winnerList: [] }, ["성공의 주인공은 누가 될까요?"]],
  [{ gameCategory: "Lucky", winnerList }, ["김*수님 1,000핀 뽑기 당첨", "이*님 0핀 뽑기 당첨"]],
  [
    { gameCategory: "Second", winnerList, timer: 7 },
    ["김*수님 7.00초 도전 성공!", "이*님 7.00초 도전 성공!"],
  ],
  [{ gameCategory: "Second", winnerList }, ["", ""]],
])("%j reads %j", (ticker, lines) => {
  expect(tickerLines(ticker)).toEqual(lines);
});

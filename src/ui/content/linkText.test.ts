/*
 * Checks which addresses splitLinks finds, and that its pieces joined together give the text back
 * unchanged.
 */
import { expect, test } from "vitest";

import { splitLinks } from "./linkText";

// The last label of a host needs two characters, so 187.25 is a link to this pattern and 187.2 is
// not.
test.each([
  ["정기전은 토요일입니다.", []],
  ["https://a.kr/club?id=1&b=2 참고", ["https://a.kr/club?id=1&b=2"]],
  ["예약은 www.bowl.co.kr/reserve에서", ["http://www.bowl.co.kr/reserve"]],
  ["링크:a.kr/notice그리고 b.kr/x", ["http://a.kr/notice", "http://b.kr/x"]],
  ["http://a.kr/file.pdf", ["http://a.kr/file"]],
  ["http://a.kr:8080/x", ["http://a.kr"]],
  ["Bowling.co.kr", ["http://owling.co.kr"]],
  ["에버리지 187.25점", ["http://187.25"]],
  ["에버리지 187.2점", []],
  ["javascript:alert(1)", []],
])("%j has the links %j", (value, links) => {
  const pieces = splitLinks(value);
  expect(pieces.flatMap(({ address }) => address ?? [])).toEqual(links);
  expect(pieces.map(({ text }) => text).join("")).toBe(value);
});
